import {showAlert} from '../dialogs/dialogs'

/** A browser build is in no store: this only shows when a phone would ask. */
export async function requestStoreReview(): Promise<void> {
  showAlert('Enjoying Quorvel?', 'On a phone, you can rate it in the store here.', [
    {text: 'Not Now', style: 'cancel'},
  ])
}
