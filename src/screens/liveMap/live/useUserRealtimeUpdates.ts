import {useCallback, useMemo} from 'react'
import {useStore} from 'react-redux'

import {appState} from '@/platform/appState/appState'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {SET_MAKER_OAUTH_REQUEST} from '@/state/makerOAuthRequest/actions'
import {parseMessage} from '@/state/realtime/parseMessage'
import {useRealtimeUpdates} from '@/state/realtime/useRealtimeUpdates'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

import {toAccountActions} from './userMessage'

/** Follows changes of the account, whatever is on the screen. */
export function useUserRealtimeUpdates() {
  const store = useStore<RootState>()
  const userId = useSelector(getAuthorizedUserId)
  const subscription = useMemo(
    () => (userId ? {exchange: 'users', topic: `users.${userId}.updated`} : null),
    [userId],
  )
  const handle = useCallback(
    (message: string) => {
      for (const action of toAccountActions(parseMessage(message))) {
        if (action.type !== SET_MAKER_OAUTH_REQUEST || canAsk(store.getState())) {
          store.dispatch(action)
        }
      }
    },
    [store],
  )
  useRealtimeUpdates(subscription, handle)
}

/** One request of integrations at a time, and only while the user can see it. */
const canAsk = ({makerOAuthRequest}: RootState) =>
  appState.current() === 'active' && makerOAuthRequest.data === null
