import type {DeepLinkEvent, DeepLinks} from './deepLinks.types'

export const noLink: DeepLinkEvent = {error: null, params: {}, uri: null}

/** The start waits for the first event of the deep-link service. Without the service, an empty event ends the
 * waiting. */
export const reportNoLink: DeepLinks['subscribe'] = listener => {
  const reporting = setTimeout(() => listener(noLink))
  return () => clearTimeout(reporting)
}
