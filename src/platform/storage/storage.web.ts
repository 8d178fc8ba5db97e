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
    window.addEventListener('storage', ({key: writtenKey, newValue}) => {
      // Without a key, everything was removed.
      if (isOutdated || (writtenKey !== key && writtenKey !== null)) return
      isOutdated = isOutdatedBy(newValue)
      // This tab may have written over it before it knew.
      if (isOutdated && newValue !== null) localStorage.setItem(key, newValue)
    })
  },
}
