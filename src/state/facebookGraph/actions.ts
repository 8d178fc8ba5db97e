import {facebook} from '@/platform/identityProviders/facebook'

import {createPlainAction} from '../requests/actions'

export const PERFORM_GRAPH_REQUEST = 'facebookGraph/PERFORM_GRAPH_REQUEST'
/** Reads what a path such as "/me?fields=email" holds of the user who is signed in with Facebook. */
export const performGraphRequest = createPlainAction(PERFORM_GRAPH_REQUEST, (path: string) => ({
  promise: facebook.request(path),
}))
