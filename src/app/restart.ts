import {screenHost} from '@/navigation/host/screenHost'
import {browserHistory} from '@/platform/browserHistory/browserHistory'
import {showAlert} from '@/platform/dialogs/dialogs'
import {updates} from '@/platform/updates/updates'
import {reportFailure} from '@/state/persistence/failedStarts'

/** Restarts the application. Modals and overlays are closed first: a phone may keep them while the scripts are
 * reloaded. */
export async function dismissNavigationElementsAndRestart() {
  browserHistory.forget()
  await Promise.allSettled([screenHost.dismissAllOverlays(), screenHost.dismissAllModals()])
  updates.restart()
}

/** An alert whose only button restarts the application. It is shown once, however many failures follow. */
export function createRestartAlert() {
  let isShown = false
  return {
    /** Returns false if it is open already. */
    show(failure: unknown): boolean {
      if (isShown) return false
      isShown = true
      reportFailure(failure)
      // A failure while the screens close would show a second alert just before the restart.
      const onPress = async () => {
        await dismissNavigationElementsAndRestart()
        isShown = false
      }
      showAlert('Whoops!', 'Something unexpected occurred and we need to restart your app.', [
        {text: 'OK', onPress},
      ])
      return true
    },
  }
}
