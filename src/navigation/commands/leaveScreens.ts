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
export const leaveScreensInTheEnd = (goOn: () => void) =>
  leaveScreens(goOn, () => void untilLeft().then(goOn))

/** Nobody waits for what is still being sent: the service refuses it. */
export const leaveScreensOfEndedSession = (goOn: () => void) =>
  areChangesBeingSaved() ? goOn() : leaveScreensInTheEnd(goOn)

const askToDiscard = (onDiscard: () => void, onKeep?: () => void) =>
  showAlert('Discard changes?', 'What you have entered is not saved yet.', [
    {text: 'Keep Editing', style: 'cancel', onPress: onKeep},
    {text: 'Discard', style: 'destructive', onPress: onDiscard},
  ])
