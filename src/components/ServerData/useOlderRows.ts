import {useState} from 'react'

import type {Action} from '@/state/requests/actions'
import type {SuccessOfAction} from '@/state/requests/outcomes'
import {useRequest} from '@/state/requests/useRequest'

interface OlderRowsOptions<Asked> {
  /** Called when the new rows are drawn. */
  onSuccess?: (answer: SuccessOfAction<Asked>) => void
}

/** Requests the older rows of a list, and tells `OlderRows` how far that is. */
export function useOlderRows<Asked extends Action = Action>({
  onSuccess,
}: OlderRowsOptions<Asked> = {}) {
  // Not `isSending`, which ends before it is known whether the request has failed: a list whose end is in sight would
  // ask again at once.
  const [state, setState] = useState<'idle' | 'loading' | 'failed'>('idle')
  const {send} = useRequest<Asked>({
    onSuccess(answer) {
      setState('idle')
      onSuccess?.(answer)
    },
    onError: () => setState('failed'),
    // In an expired session, every further attempt would be refused at once.
    onDropped: reason => setState(reason === 'expired' ? 'failed' : 'idle'),
  })
  const request = (action: Asked) => {
    if (state === 'loading') return
    setState('loading')
    send(action)
  }
  return {state, request}
}
