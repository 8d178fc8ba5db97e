import {CANCELLED} from '../requests/promises'

/** Turns a cancelled sign-in into a failure that is neither reported nor shown. */
export async function requireIdentity<Identity>(signIn: Promise<Identity | null>) {
  const identity = await signIn
  if (!identity) throw new Error(CANCELLED)
  return identity
}
