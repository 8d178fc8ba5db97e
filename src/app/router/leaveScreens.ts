import {areChangesUnsaved, untilSaved} from '@/navigation/host/unsavedChanges'
import {showAlert} from '@/platform/dialogs/dialogs'

/** Continues at once, unless the user would lose unsaved changes: then he is asked first. What is being saved can
 * no longer be discarded, so the outcome is awaited. */
export function leaveScreens(goOn: () => void) {
  if (!areChangesUnsaved()) return goOn()
  void untilSaved().then(() => (areChangesUnsaved() ? askToDiscard(goOn) : goOn()))
}

const askToDiscard = (onPress: () => void) =>
  showAlert('Discard changes?', 'What you have entered is not saved yet.', [
    {text: 'Keep Editing', style: 'cancel'},
    {text: 'Discard', style: 'destructive', onPress},
  ])
