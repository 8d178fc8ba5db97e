import {screenHost} from '@/navigation/host/screenHost'
import {browserHistory} from '@/platform/browserHistory/browserHistory'
import {showAlert} from '@/platform/dialogs/dialogs'
import {updates} from '@/platform/updates/updates'
import {reportFailure} from '@/state/persistence/failedStarts'

/** Starts the application again from nothing. What lies over the screens goes first: a phone may keep
 * it while the scripts are loaded anew. */
export async function dismissNavigationElementsAndRestart() {
  browserHistory.forget()
  await Promise.allSettled([screenHost.dismissAllOverlays(), screenHost.dismissAllModals()])
  updates.restart()
}

/** An alert that leaves the user one way on. However much fails meanwhile, it is shown once. */
export function createRestartAlert() {
  let isShown = false
  return {
    /** Answers false when it is up already. */
    show(): boolean {
      if (isShown) return false
      isShown = true
      reportFailure()
      // What fails again while the screens go would show a second one just before the restart.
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
