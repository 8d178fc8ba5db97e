/*
 * Takes the messenger's place in a browser: calls that would open something show a dialog instead,
 * and the others resolve without doing anything. For an article or a collection the dialog shows
 * just the id.
 */
import {showAlert} from '../dialogs/dialogs'
import type {Messenger} from './messenger.types'

/** The messenger exists on phones only: this describes what it would show. */
async function show(title: string, message: string) {
  // Nothing is awaited here, so the promise resolves without waiting for the user to close the
  // dialog.
  showAlert(title, message, [{text: 'Close', style: 'cancel'}], {cancelable: true})
}

export const messenger: Messenger = {
  logIn: async () => {},
  updateUser: async () => {},
  logOut: async () => {},
  open: () => show('Support', 'On a phone, your conversations with our support team open here.'),
  openComposer: (initialMessage = '') => show('New message to support', initialMessage),
  openHelpCenter: () => show('Help centre', 'On a phone, our help articles open here.'),
  openArticle: id => show('Help article', id),
  openCollection: id => show('Help articles', id),
  hideInAppMessages: async () => {},
}
