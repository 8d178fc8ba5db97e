import {useEffect} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import {fetchAccount} from '@/state/user/actions'

const showFailure = () => showAlert('Unable to load tags', 'Unable to load tags, please try again.')

/** Fetches the account, and with it the trip tags, each time the enclosing screen comes to the front. */
export function useFetchAccountOnScreenFocused() {
  const isScreenFocused = useIsScreenFocused()
  const [state, [fetch]] = useAsyncActionDispatcher('user', fetchAccount)
  useOutcome(state, {onError: showFailure})
  useEffect(() => {
    // An answer that is still on its way may tell of the account as it was.
    if (isScreenFocused) fetch()
  }, [fetch, isScreenFocused])
}
