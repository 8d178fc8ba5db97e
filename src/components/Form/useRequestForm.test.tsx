import {act, renderHook} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {object, string} from 'yup'

import {requestPasswordReset} from '@/state/forgotPassword/actions'
import {type ActionStatus, createStatusAction} from '@/state/requests/actions'

import {createListeningStore} from '../../../test/createListeningStore'
import {useRequestForm} from './useRequestForm'

function setUp() {
  const store = createListeningStore()
  const told: unknown[] = []
  const {result} = renderHook(
    () =>
      useRequestForm({
        initialValues: {email: ''},
        schema: object({email: string().required()}),
        toRequest: ({email}) => requestPasswordReset(email),
        onSuccess: (_, {email}) => told.push(email),
        onError: ({message}) => told.push(message),
      }),
    {wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>},
  )
  const requests = () => store.getState().forgotPassword.loading
  return {
    form: () => result.current,
    told,
    requests,
    answer: (status: ActionStatus, payload?: object) =>
      act(async () => {
        store.dispatch(createStatusAction(status, {action: requests()[0]!, payload}))
      }),
  }
}

test('two presses at once send one request, and the form tells what was sent', async () => {
  const {form, told, requests, answer} = setUp()
  act(() => {
    form().setValue('email', 'kim@quorvel.example')
    form().submit()
    form().submit()
  })
  expect(requests()).toHaveLength(1)
  expect(form().submitState).toBe('busy')

  act(() => form().setValue('email', 'kimberly@quorvel.example'))
  await answer('SUCCESS', {})
  expect(told).toEqual(['kim@quorvel.example'])
  // Nothing can be pressed while the screen slides out.
  expect(form().submitState).toBe('busy')
})

test('a form whose request has failed or was aborted can be sent again', async () => {
  const {form, told, requests, answer} = setUp()
  act(() => form().setValue('email', 'kim@quorvel.example'))
  for (const status of ['ERROR', 'ABORT', 'ABORT', 'SUCCESS'] as const) {
    expect(form().submitState).toBe('enabled')
    act(() => form().submit())
    expect(requests()).toHaveLength(1)
    await answer(status, {message: 'refused'})
  }
  expect(told).toEqual(['refused', 'kim@quorvel.example'])
})
