import {copyText} from '../clipboard/clipboard'
import {showAlert} from '../dialogs/dialogs'

/** Opens the system's share sheet, or offers a copy where the browser has none. */
export async function shareText(text: string): Promise<void> {
  if (!navigator.share) {
    const copy = {text: 'Copy', onPress: () => void copyText(text)}
    return showAlert('Share', text, [{text: 'Cancel', style: 'cancel'}, copy])
  }
  try {
    await navigator.share({text})
  } catch (failure) {
    const isCancelled = failure instanceof DOMException && failure.name === 'AbortError'
    if (!isCancelled) throw failure
  }
}
