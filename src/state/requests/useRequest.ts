import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import {useDispatch} from 'react-redux'

import {isWindowGone} from '@/platform/appWindow/appWindow'

import type {Action} from './actions'
import {isChange} from './change'
import type {ErrorEntry} from './createSlice'
import {type OutcomeOf, onOutcome, type SuccessOfAction, type Unsuccessful} from './outcomes'
import {watchForSignOut} from './session'

/** Tells whether the enclosing screen is still open: it stays mounted until it has slid out. */
export const IsOpenContext = createContext<() => boolean>(() => true)

interface Reactions<Asked> {
  /** Not called if the screen has closed. */
  onSuccess?: (success: SuccessOfAction<Asked>) => void
  /** Informs the user, even if the screen has closed. It must not rely on the screen. */
  onError?: (error: ErrorEntry) => void
  /** Nothing has come of it, and the user needs no alert. Not called if the screen has closed. */
  onDropped?: (reason: Exclude<Unsuccessful['kind'], 'error'>) => void
}

/** Sends an action and resolves with its outcome. */
export type Request = <Asked extends Action>(action: Asked) => Promise<OutcomeOf<Asked>>

/** Sends the request of a press. Further presses are ignored until it has ended.
 *
 *     const {send, isSending} = useRequest({
 *       onSuccess: close,
 *       onError: () => showAlert('Oops', 'Unable to delete the record.'),
 *     })
 *     <Button loading={isSending} onPress={() => send(deleteGeoZone({geoZoneId}))}>Delete</Button>
 *
 * Several requests in a row go into `run`. They are all sent even if the screen closes meanwhile, but not after a
 * sign-out:
 *
 *     const {run, isSending} = useRequest()
 *     const save = () =>
 *       run(async request => {
 *         const outcome = await request(addContact(person))
 *         if (outcome.kind === 'success') await request(changeRules(outcome.success.data._id))
 *       })
 *
 * Whoever reads the answer in `onSuccess` names the creator: `useRequest<ActionOf<typeof deviceLookup>>({…})`.
 *
 * To block the whole screen meanwhile, use `useBusyOverlay(isSending)`; for a form, use `useRequestForm`. */
export function useRequest<Asked extends Action = Action>(reactions: Reactions<Asked> = {}) {
  const dispatch = useDispatch()
  const [isSending, setIsSending] = useState(false)
  // A second press may come before the next render.
  const isBusy = useRef(false)
  const failed = useRef<Action>(undefined)
  const react = useReactions(reactions)

  const start = useCallback(
    async <Result>(work: (request: Request) => Promise<Result>) => {
      const hasSignedOut = watchForSignOut()
      const request: Request = async asked => {
        // The next user may already have signed in.
        if (hasSignedOut()) return {kind: 'signedOut'}
        const repeats = failed.current
        const isRepeated = isChange(asked) && repeats?.type === asked.type
        const action = isRepeated ? {...asked, meta: {...asked.meta, repeats}} : asked
        const outcome = await sendWith(dispatch, action)
        failed.current = outcome.kind === 'error' ? action : undefined
        return outcome
      }
      isBusy.current = true
      setIsSending(true)
      try {
        return await work(request)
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
    (action: Asked) => {
      if (!isBusy.current) void start(request => request(action)).then(react)
    },
    [react, start],
  )
  return {send, run, isSending}
}

/** Returns a function that is called with the outcome. If the screen is still open, the reaction waits until
 * everything that came with the outcome is rendered, such as a closed overlay or an enabled field. */
function useReactions<Asked>(reactions: Reactions<Asked>) {
  const drawn = useRef(reactions)
  const awaited = useRef<OutcomeOf<Asked>>(undefined)
  const isMounted = useRef(false)
  const isRedrawn = useRef(false)
  const isOpen = useContext(IsOpenContext)
  const react = useCallback(
    (outcome: OutcomeOf<Asked>) => {
      if (outcome.kind === 'error') drawn.current.onError?.(outcome.error)
      else if (!isOpen()) return
      else if (outcome.kind === 'success') drawn.current.onSuccess?.(outcome.success)
      else drawn.current.onDropped?.(outcome.kind)
    },
    [isOpen],
  )
  const reactUnmounted = useCallback(
    (outcome: OutcomeOf<Asked>) => {
      if (outcome.kind === 'error' || isRedrawn.current) react(outcome)
    },
    [react],
  )
  const [outcome, setOutcome] = useState<OutcomeOf<Asked>>()
  useLayoutEffect(() => {
    drawn.current = reactions
  })
  useEffect(() => {
    awaited.current = undefined
    if (outcome) react(outcome)
  }, [outcome, react])
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      // The screen is still open, and what it keeps still waits for the outcome.
      isRedrawn.current = isWindowGone()
      if (awaited.current) reactUnmounted(awaited.current)
    }
  }, [reactUnmounted])
  return useCallback(
    (next: OutcomeOf<Asked>) => {
      if (isMounted.current) {
        awaited.current = next
        setOutcome(next)
      } else reactUnmounted(next)
    },
    [reactUnmounted],
  )
}

export const sendWith = <Asked extends Action>(dispatch: (action: Action) => void, action: Asked) =>
  new Promise<OutcomeOf<Asked>>(resolve => {
    onOutcome(action, resolve)
    dispatch(action)
  })
