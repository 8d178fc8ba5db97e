import {storage} from '@/platform/storage/storage'
import {updates} from '@/platform/updates/updates'
import {decodeToken, getAuthorizedUserId} from '@/state/authorization/selectors'
import {getStore} from '@/state/store'

/** Restarts the application when somebody has signed out, or signed in as somebody else, in another tab. */
export function followOtherTabs() {
  storage.onWrittenElsewhere('authorization', text => {
    const state = getStore().getState()
    // The page before this one may have stored its session while it closed, and this one has yet to read it.
    if (!state.persist.rehydrated) return false
    const {userId} = decodeToken(JSON.parse(text ?? '{}').fields?.data)
    const isOther = userId !== getAuthorizedUserId(state)
    if (isOther) updates.restart()
    return isOther
  })
}
