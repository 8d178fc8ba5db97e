import {useState} from 'react'

import type {Action} from '@/state/requests/actions'
import type {SuccessEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'

interface OlderRowsOptions {
  /** Called when the new rows are drawn. */
  onSuccess?(answer: SuccessEntry): void
  /** Whether an answer is one: anything else has failed. */
  isValid?: (answer: SuccessEntry) => boolean
}

/** Requests the older rows of a list, and tells `OlderRows` how far that is. */
export function useOlderRows({onSuccess, isValid = () => true}: OlderRowsOptions) {
  // Not `isSending`, which ends before it is known whether the request has failed: a list whose end is in sight would
  // ask again at once.
  const [state, setState] = useState<'idle' | 'loading' | 'failed'>('idle')
  const {send} = useRequest({
    onSuccess(answer) {
      setState(isValid(answer) ? 'idle' : 'failed')
      onSuccess?.(answer)
    },
    onError: () => setState('failed'),
    onAbort: () => setState('idle'),
  })
  const request = (action: Action) => {
    if (state === 'loading') return
    setState('loading')
    send(action)
  }
  return {state, request}
}
