import {showAlert} from '@/platform/dialogs/dialogs'

/** For forms that have nothing more to say about it. */
export const showNotSaved = () => showAlert('Oops', 'Unable to save. Please try again.')
