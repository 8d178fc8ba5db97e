import {leaving} from '../leaving/leaving'
import type {Updates} from './updates.types'

/** A page runs what its server has: it is up to date whenever it starts. */
export const updates: Updates = {
  readRunning: async () => null,
  check: async () => null,
  install: async () => {},
  restart: async () => leaving.withoutAsking(() => window.location.reload()),
}
