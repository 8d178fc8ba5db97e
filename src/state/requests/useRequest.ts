import {useCallback, useEffect, useLayoutEffect, useRef, useState} from 'react'
import {useStore} from 'react-redux'

import type {RootState} from '../rootReducer'
import type {Action} from './actions'
import {isChange} from './change'
import type {ErrorEntry, SuccessEntry} from './createSlice'
import {type Outcome, onOutcome} from './outcomes'

/** Method syntax lets them name the answer that they expect. */
export interface Reactions {
  /** Not called once the screen has gone. */
  onSuccess?(success: SuccessEntry): void
  /** Tells the user, wherever he is by then. What it does to a screen that has gone does nothing. */
  onError?(error: ErrorEntry): void
  /** It ended without an answer, as all do when the session ends. Not called once the screen has gone. */
  onAbort?(): void
}

/** Sends an action, and answers with what has become of it. */
export type Request = <Data>(action: Action) => Promise<Outcome<Data>>

/** Does what a press asks for. While that is under way, another press does nothing.
 *
 *     const {send, isSending} = useRequest({
 *       onSuccess: close,
 *       onError: () => showAlert('Oops', 'Unable to delete Geo-Zone. Please try again.'),
 *     })
 *     <Button loading={isSending} onPress={() => send(deleteGeoZone({geoZoneId}))}>Delete</Button>
 *
 * What takes several requests reads from top to bottom, and is finished also when its screen has gone:
 *
 *     const {run, isSending} = useRequest()
 *     const save = () =>
 *       run(async request => {
 *         const {success} = await request<Contact>(addContact(person))
 *         if (success) await request(changeRules(success.data._id))
 *       })
 *
 * `useBusyOverlay(isSending)` keeps the whole screen out of reach meanwhile, and a form that sends is a
 * `useRequestForm`. */
export function useRequest(reactions: Reactions = {}) {
  const {dispatch} = useStore<RootState, Action>()
  const [isSending, setIsSending] = useState(false)
  // Two presses may come before anything is drawn.
  const isBusy = useRef(false)
  const failed = useRef<Action>(undefined)
  const react = useReactions(reactions)

  const start = useCallback(
    async <Result>(work: (request: Request) => Promise<Result>) => {
      const request = async (asked: Action) => {
        const repeats = failed.current
        const isRepeated = isChange(asked) && repeats?.type === asked.type
        const action = isRepeated ? {...asked, meta: {...asked.meta, repeats}} : asked
        const outcome = await sendWith(dispatch, action)
        failed.current = outcome.error && action
        return outcome
      }
      isBusy.current = true
      setIsSending(true)
      try {
        return await work(request as Request)
      } finally {
        isBusy.current = false
        setIsSending(false)
      }
    },
    [dispatch],
  )
  const run = useCallback(
    (work: (request: Request) => Promise<unknown>) => {
      if (!isBusy.current) void start(work)
    },
    [start],
  )
  const send = useCallback(
    (action: Action) => {
      if (!isBusy.current) void start(request => request(action)).then(react)
    },
    [react, start],
  )
  return {send, run, isSending}
}

/** Answers with what is to be called with an outcome. On a screen that is still there the reaction waits until all that
 * came with the outcome is drawn: an overlay that has gone, or a field that can be used again. */
function useReactions(reactions: Reactions) {
  const drawn = useRef(reactions)
  const awaited = useRef<Outcome>(undefined)
  const isMounted = useRef(false)
  const [outcome, setOutcome] = useState<Outcome>()
  useLayoutEffect(() => {
    drawn.current = reactions
  })
  useEffect(() => {
    awaited.current = undefined
    if (outcome?.error) drawn.current.onError?.(outcome.error)
    else if (outcome?.success) drawn.current.onSuccess?.(outcome.success)
    else if (outcome) drawn.current.onAbort?.()
  }, [outcome])
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      const {error} = awaited.current ?? {}
      if (error) drawn.current.onError?.(error)
    }
  }, [])
  return useCallback((next: Outcome) => {
    if (isMounted.current) {
      awaited.current = next
      setOutcome(next)
    } else if (next.error) drawn.current.onError?.(next.error)
  }, [])
}

export const sendWith = (dispatch: (action: Action) => void, action: Action) =>
  new Promise<Outcome>(resolve => {
    onOutcome(action, resolve)
    dispatch(action)
  })
