import {act, render} from '@testing-library/react'
import {StrictMode} from 'react'
import {Provider} from 'react-redux'
import {combineReducers, createStore} from 'redux'

import {type Action, createAction, createStatusAction} from '../requests/actions'
import {
  createClearErrorAction,
  createClearSuccessAction,
  createSlice,
  noRequests,
  type RequestLists,
} from '../requests/createSlice'
import {useAsyncActionDispatcher} from './useAsyncActionDispatcher'

const SAVE = 'contacts/SAVE'
const save = createAction(SAVE, (name: string) => ({request: {url: `/contacts/${name}`}}))

function setUp() {
  const contacts = createSlice<RequestLists>({initialState: noRequests, requests: [save]})
  const store = createStore(combineReducers({contacts}))
  const seen: ReturnType<typeof useContacts>[] = []
  function useContacts() {
    return useAsyncActionDispatcher('contacts', save)
  }
  function Screen() {
    seen.push(useContacts())
    return null
  }
  const draw = () => (
    <StrictMode>
      <Provider store={store}>
        <Screen />
      </Provider>
    </StrictMode>
  )
  const view = render(draw())
  const latest = () => seen.at(-1)!
  // Like the store's tasks: the outcome and its removal happen at once, and React renders only the result.
  const answer = (action: Action, status: 'SUCCESS' | 'ERROR', payload: object) => {
    store.dispatch(createStatusAction(status, {action, payload}))
    const clear = status === 'SUCCESS' ? createClearSuccessAction : createClearErrorAction
    store.dispatch(clear(action.type)(action))
  }
  return {answer, latest, redraw: () => view.rerender(draw()), store}
}

test('an outcome that lives for one notification reaches the component', () => {
  const {answer, latest, redraw, store} = setUp()
  let action!: Action
  act(() => {
    action = latest()[1][0]('red')
  })
  expect(latest()[0]).toMatchObject({isLoading: true, hasDispatched: true, hasSucceeded: false})

  act(() => {
    redraw()
    answer(action, 'SUCCESS', {data: 'stored'})
    redraw()
  })
  expect(store.getState().contacts.successes).toEqual([])
  expect(latest()[0]).toMatchObject({
    isLoading: false,
    hasSucceeded: true,
    success: {data: 'stored'},
  })

  act(() => latest()[1][1]())
  expect(latest()[0]).toMatchObject({hasDispatched: false, hasSucceeded: false, success: undefined})
})

test('the error callback runs once a failure and stays in force', () => {
  const {answer, latest} = setUp()
  const onError = jest.fn()
  for (const args of [['red', onError] as const, ['red'] as const]) {
    act(() => {
      const action = latest()[1][0](...args)
      answer(action, 'ERROR', {message: 'no'})
    })
  }
  expect(onError).toHaveBeenCalledTimes(2)
  expect(latest()[0]).toMatchObject({isLoading: false, error: {message: 'no'}})
})

test('equal actions are still two: the outcome of one is not that of the other', () => {
  const {answer, latest} = setUp()
  act(() => {
    const earlier = latest()[1][0]('red')
    latest()[1][0]('red')
    answer({...earlier}, 'SUCCESS', {})
    answer(earlier, 'SUCCESS', {})
  })
  expect(latest()[0]).toMatchObject({hasSucceeded: false, success: undefined})
})
