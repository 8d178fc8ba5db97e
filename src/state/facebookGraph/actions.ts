import {facebook} from '@/platform/identityProviders/facebook'

import {createPlainAction} from '../requests/actions'

export const PERFORM_GRAPH_REQUEST = 'facebookGraph/PERFORM_GRAPH_REQUEST'
/** Reads data of the user who is signed in with Facebook, from a path such as "/me?fields=email". */
export const performGraphRequest = createPlainAction(PERFORM_GRAPH_REQUEST, (path: string) => ({
  promise: facebook.request(path),
}))
