import {leavePrompt} from '../leavePrompt/leavePrompt'
import type {Updates} from './updates.types'

/** A page runs what its server has: it is up to date whenever it starts. */
export const updates: Updates = {
  readRunning: async () => null,
  check: async () => null,
  install: async () => {},
  waitWhile() {},
  restart: async () => leavePrompt.withoutAsking(() => window.location.reload()),
}
