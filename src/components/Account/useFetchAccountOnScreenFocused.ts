import {useEffect} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useAsyncActionDispatcher} from '@/state/requests/useAsyncActionDispatcher'
import {useOutcome} from '@/state/requests/useOutcome'
import {fetchAccount} from '@/state/user/actions'

/** Fetches the account each time the enclosing screen comes to the front, for what it shows of it. */
export function useFetchAccountOnScreenFocused(shown = 'tags') {
  const isScreenFocused = useIsScreenFocused()
  const [state, [fetch]] = useAsyncActionDispatcher('user', fetchAccount)
  useOutcome(state, {
    onError: () =>
      showAlert(`Unable to load ${shown}`, `Unable to load ${shown}, please try again.`),
  })
  useEffect(() => {
    // An answer that is still on its way may tell of the account as it was.
    if (isScreenFocused) fetch()
  }, [fetch, isScreenFocused])
}
