import {act, renderHook} from '@testing-library/react'
import {type ReactNode, useEffect} from 'react'
import {Provider} from 'react-redux'

import {fetchContacts} from '@/state/contacts/actions'
import {createStatusAction} from '@/state/requests/actions'

import {createListeningStore} from '../../../test/createListeningStore'
import {useOlderRows} from './useOlderRows'

test('a list whose end is in sight does not ask again and again in an expired session', async () => {
  const store = createListeningStore()
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  )
  const {result} = renderHook(
    () => {
      const {state, request} = useOlderRows()
      useEffect(() => {
        if (state === 'idle') request(fetchContacts())
      })
      return state
    },
    {wrapper},
  )
  const [action] = store.getState().contacts.loading
  const payload = {config: {headers: {authorization: 'token'}}, response: {status: 401}}
  await act(async () => {
    store.dispatch(createStatusAction('ERROR', {action: action!, payload}))
  })
  expect(store.getState().contacts.loading).toEqual([])
  expect(result.current).toBe('failed')
})
