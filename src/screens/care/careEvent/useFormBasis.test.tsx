import {act, renderHook} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {rootReducer} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {answered} from '../../../../test/answered'
import {useFormBasis} from './useFormBasis'

test('an answer of the account does not turn the miles in an open form into kilometres', () => {
  const store = createStore(rootReducer)
  const {result} = renderHook(() => [useFormBasis('a').units, usePreferredUnits()], {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  })
  act(() => {
    store.dispatch(answered(fetchAccount(), {preferredUnits: 'metric'}))
  })
  const units = result.current.map(({toPreferredUnit}) => toPreferredUnit('miles'))
  expect(units).toEqual(['miles', 'kilometers'])
})
