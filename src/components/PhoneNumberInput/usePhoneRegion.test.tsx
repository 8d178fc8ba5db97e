import {act, renderHook} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {deviceInformation} from '@/platform/device/deviceInformation'
import {setToken} from '@/state/authorization/actions'
import {rootReducer} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {answered} from '../../../test/answered'
import {usePhoneRegion} from './usePhoneRegion'

test('phone numbers belong to the region of the account, or of the device before the sign-in', () => {
  jest.replaceProperty(deviceInformation, 'region', 'IN')
  const store = createStore(rootReducer)
  const {result} = renderHook(usePhoneRegion, {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  })
  expect(result.current).toBe('IN')
  act(() => {
    store.dispatch(setToken('token'))
    store.dispatch(answered(fetchAccount(), {locale: 'en-GB'}))
  })
  expect(result.current).toBe('GB')
})
