import {
  areChangesBeingSaved,
  areChangesUnsaved,
  untilLeft,
  untilSaved,
} from '@/navigation/host/unsavedChanges'
import {showAlert} from '@/platform/dialogs/dialogs'

/** Continues at once, unless the user would lose unsaved changes: then he is asked first. What is being saved can
 * no longer be discarded, so the outcome is awaited. A "Cancel" that asks:
 *
 *     leftButtons: [{...cancelButton(CANCEL), closesModal: false}]
 *
 *     const cancel = () => leaveScreens(close)
 *     useTopBarButtonPress(CANCEL, cancel)
 *     useBackPress(cancel) // Android's Back
 */
export function leaveScreens(goOn: () => void, onKeep?: () => void) {
  if (!areChangesUnsaved()) return goOn()
  void untilSaved().then(() => (areChangesUnsaved() ? askToDiscard(goOn, onKeep) : goOn()))
}

/** For what the user cannot avoid: if he keeps editing, it follows once he has left his form. */
export const leaveScreensInTheEnd = () =>
  new Promise<void>(resolve => leaveScreens(resolve, () => void untilLeft().then(resolve)))

/** Nobody waits for what is still being sent: the service refuses it. */
export const leaveScreensOfEndedSession = async () => {
  if (!areChangesBeingSaved()) await leaveScreensInTheEnd()
}

const askToDiscard = (onDiscard: () => void, onKeep?: () => void) =>
  showAlert('Discard changes?', 'What you have entered is not saved yet.', [
    {text: 'Keep Editing', style: 'cancel', onPress: onKeep},
    {text: 'Discard', style: 'destructive', onPress: onDiscard},
  ])
