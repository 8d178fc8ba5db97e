import type {Storage} from './storage.types'

let isOutdated = false

export const storage: Storage = {
  read: async key => localStorage.getItem(key),
  async write(key, text) {
    if (!isOutdated) localStorage.setItem(key, text)
  },
  async remove(key) {
    if (!isOutdated) localStorage.removeItem(key)
  },
  onWrittenElsewhere(key, isOutdatedBy) {
    window.addEventListener('storage', event => {
      // Without a key, everything was removed.
      if (event.key === key || event.key === null) isOutdated ||= isOutdatedBy(event.newValue)
    })
  },
}
