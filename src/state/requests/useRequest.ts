import {useCallback, useRef} from 'react'
import {useStore} from 'react-redux'

import type {RequestSlice, RootState} from '../rootReducer'
import type {Action} from './actions'
import {countAttempt} from './attempts'
import type {ErrorEntry, RequestLists} from './createSlice'
import {useAsyncActionDispatcher} from './useAsyncActionDispatcher'
import {type Reactions, useOutcome} from './useOutcome'

const asItIs = (action: Action) => action

/** Sends what a press asks for, and reacts to its outcome. While one request is under way, another press does
 * nothing.
 *
 *     const {send, isSending} = useRequest('geoZones', {
 *       onSuccess: close,
 *       onError: () => showAlert('Oops', 'Unable to delete Geo-Zone. Please try again.'),
 *     })
 *     <Button loading={isSending} onPress={() => send(deleteGeoZone({geoZoneId}))}>Delete</Button>
 *
 * `useBusyOverlay(isSending)` keeps the whole screen out of reach meanwhile, and a form that sends is a
 * `useRequestForm`. */
export function useRequest(slice: RequestSlice, reactions: Reactions) {
  const store = useStore<RootState>()
  const [state, [dispatch]] = useAsyncActionDispatcher(slice, asItIs)
  const sent = useRef<Action>(undefined)
  const failed = useRef<ErrorEntry>(undefined)
  useOutcome(state, {
    ...reactions,
    onError(error) {
      failed.current = error
      reactions.onError?.(error)
    },
  })
  const send = useCallback(
    (action: Action) => {
      // Two presses may come before anything is drawn.
      const state = store.getState()
      const {loading}: RequestLists = state[slice]
      if (sent.current && loading.includes(sent.current)) return
      const repeated = sent.current === failed.current?.action ? failed.current : undefined
      sent.current = dispatch(countAttempt(action, repeated, state))
    },
    [dispatch, slice, store],
  )
  return {send, isSending: state.isLoading}
}
