import {TextEncoder} from 'node:util'
import AsyncStorage from '@react-native-async-storage/async-storage'

import type {Storage} from './storage.types'

jest.mock('@react-native-async-storage/async-storage', () => {
  const kept = new Map<string, string>()
  return {
    getItem: async (key: string) => kept.get(key) ?? null,
    setItem: async (key: string, text: string) => void kept.set(key, text),
    removeItem: async (key: string) => void kept.delete(key),
  }
})
const {storage}: {storage: Storage} = jest.requireActual('./storage.ts')
Object.assign(globalThis, {TextEncoder})

test('an entry that Android could not read takes the place of the earlier one, and leaves nothing', async () => {
  await storage.write('vehicles', 'a few')
  await storage.write('vehicles', 'ü'.repeat(1_100_000))
  expect(await AsyncStorage.getItem('vehicles')).toBeNull()
  await storage.write('vehicles', 'u'.repeat(1_100_000))
  expect(await AsyncStorage.getItem('vehicles')).toHaveLength(1_100_000)
})
