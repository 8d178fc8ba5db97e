import {areChangesUnsaved} from '@/navigation/host/unsavedChanges'
import {showAlert} from '@/platform/dialogs/dialogs'

/** Continues at once, unless the user would lose unsaved changes: then he is asked first. */
export function leaveScreens(goOn: () => void) {
  if (!areChangesUnsaved()) return goOn()
  showAlert('Discard changes?', 'What you have entered is not saved yet.', [
    {text: 'Keep Editing', style: 'cancel'},
    {text: 'Discard', style: 'destructive', onPress: goOn},
  ])
}
