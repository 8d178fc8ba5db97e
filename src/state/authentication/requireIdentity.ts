import {CANCELLED} from '../requests/promises'

/** Makes a failure of a sign-in that the user backed out of: one that is neither reported nor shown. */
export async function requireIdentity<Identity>(signIn: Promise<Identity | null>) {
  const identity = await signIn
  if (!identity) throw new Error(CANCELLED)
  return identity
}
