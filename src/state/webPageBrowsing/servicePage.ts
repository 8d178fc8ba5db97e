import type {RootState} from '../rootReducer'

/** The address of a page of the service's web application, with the session token that signs the user in there. */
export function selectServicePage(
  {authorization, runtimeConfig}: RootState,
  path: `/${string}`,
  ...flags: readonly string[]
): string {
  const token = authorization.data
  const query = [...(token ? [`t=${encodeURIComponent(token)}`] : []), ...flags].join('&')
  return `${runtimeConfig.data.MY_QUORVEL_URL}${path}${query && `?${query}`}`
}

export const selectAccountPage = (state: RootState) => selectServicePage(state, '/account')
