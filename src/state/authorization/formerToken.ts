import {nullIfItFails} from '@/platform/logger/nullIfItFails'
import {readFormerPreference} from '@/platform/storage/formerPreferences'

import {FIRST_VERSION} from '../persistence/migrate'
import type {AuthToken} from './actions'

/** Keeps users signed in who were signed in to the previous generation of the application. */
export const authorizationMigrations = {
  [FIRST_VERSION]: async () => ({data: await nullIfItFails(readFormerToken)}),
}

async function readFormerToken(): Promise<AuthToken | null> {
  const stored = await readFormerPreference('quorvel/user.token')
  if (!stored) return null
  // It was stored as JSON within JSON.
  const token: unknown = JSON.parse(JSON.parse(stored))
  return typeof token === 'string' ? token : null
}
