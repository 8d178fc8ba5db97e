import {useEffect} from 'react'

import {useFetch} from '@/components/ServerData/useFetch'
import {showAlert} from '@/platform/dialogs/dialogs'
import {fetchAccount} from '@/state/user/actions'

/** Fetches the account each time the enclosing screen comes to the front. `shown` names what the screen shows
 * of it, for the failure alert. */
export function useFetchAccountOnScreenFocused(shown = 'tags') {
  const fetch = useFetch(fetchAccount, [])
  const hasFailed = fetch.status === 'failed'
  useEffect(() => {
    if (hasFailed)
      showAlert(`Unable to load ${shown}`, `Unable to load ${shown}, please try again.`)
  }, [hasFailed, shown])
  return fetch
}
