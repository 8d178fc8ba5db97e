import {showAlert} from '@/platform/dialogs/dialogs'
import {logout} from '@/state/authentication/actions'
import {getStore} from '@/state/store'

/** Ends the session if the user agrees, and then does what it stood in the way of. */
export const askToLogOut = (question: string, onLoggedOut: () => void) =>
  showAlert(
    question,
    "While logged out, you won't be able to receive important notifications from Quorvel.",
    [
      {text: 'Cancel', style: 'cancel'},
      {
        text: 'Log Out',
        style: 'destructive',
        onPress() {
          getStore().dispatch(logout())
          onLoggedOut()
        },
      },
    ],
  )
