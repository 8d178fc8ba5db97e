import {useEffect} from 'react'

import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useRequest} from '@/state/requests/useRequest'
import {fetchAccount} from '@/state/user/actions'

const showFailure = () => showAlert('Unable to load tags', 'Unable to load tags, please try again.')

/** Fetches the account, and with it the trip tags, each time the enclosing screen comes to the front. */
export function useFetchAccountOnScreenFocused() {
  const isScreenFocused = useIsScreenFocused()
  const {send} = useRequest('user', {onError: showFailure})
  useEffect(() => {
    if (isScreenFocused) send(fetchAccount())
  }, [isScreenFocused, send])
}
