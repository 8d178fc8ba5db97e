import type {PermissionStatus} from '../permissions/permissions.types'

/** Every sign-in answers with null when the user backed out of it. */

export interface FacebookLogin {
  grantedPermissions: string[]
  declinedPermissions: string[]
}

export interface Facebook {
  /** Whether the build has the provider's keys. Without them nobody can sign in there. */
  isSetUp: boolean
  /** Whether the user lets the provider track him. On iPhones nobody else can sign in there. */
  readTrackingPermission(): Promise<PermissionStatus>
  /** iOS shows the question only once. */
  requestTrackingPermission(): Promise<PermissionStatus>
  logIn(readPermissions: string[]): Promise<FacebookLogin | null>
  readAccessToken(): Promise<{accessToken: string} | null>
  /** Reads from the signed-in user's data, such as "/me?fields=email". */
  request(path: string): Promise<Record<string, unknown>>
  logOut(): Promise<void>
}

export interface GoogleOptions {
  offlineAccess: boolean
  webClientId: string
  iosClientId: string
}

export interface GoogleUser {
  idToken: string | null
  user: {email: string; givenName: string | null; familyName: string | null}
}

export interface Google {
  isSetUp(options: GoogleOptions): boolean
  signIn(options: GoogleOptions): Promise<GoogleUser | null>
  signOut(options: GoogleOptions): Promise<void>
}

/** Named as Apple's web sign-in names them. The name comes with the very first sign-in only. */
export interface AppleIdentity {
  id_token?: string
  code?: string
  user?: {name?: {firstName?: string; lastName?: string}}
}

export interface Apple {
  signIn(options: {clientId: string; redirectUri: string}): Promise<AppleIdentity | null>
}
