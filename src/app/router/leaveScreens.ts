import {areChangesUnsaved} from '@/navigation/host/unsavedChanges'
import {showAlert} from '@/platform/dialogs/dialogs'

/** Leads elsewhere at once, unless that would take away what the user has entered and not saved: then he decides. */
export function leaveScreens(goOn: () => void) {
  if (!areChangesUnsaved()) return goOn()
  showAlert('Discard changes?', 'What you have entered is not saved yet.', [
    {text: 'Keep Editing', style: 'cancel'},
    {text: 'Discard', style: 'destructive', onPress: goOn},
  ])
}
