import {act, renderHook} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {createStatusAction} from '@/state/requests/actions'
import {rootReducer} from '@/state/rootReducer'
import {fetchAccount} from '@/state/user/actions'

import {useFormBasis} from './useFormBasis'

test('an answer of the account does not turn the miles in an open form into kilometres', () => {
  const store = createStore(rootReducer)
  const {result} = renderHook(() => [useFormBasis('a').units, usePreferredUnits()], {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  })
  const payload = {data: {preferredUnits: 'metric'}}
  act(() => {
    store.dispatch(createStatusAction('SUCCESS', {action: fetchAccount(), payload}))
  })
  const units = result.current.map(({toPreferredUnit}) => toPreferredUnit('miles'))
  expect(units).toEqual(['miles', 'kilometers'])
})
