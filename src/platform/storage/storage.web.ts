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
      // This tab may have overwritten the value before it received the event.
      if (isOutdated && newValue !== null) localStorage.setItem(key, newValue)
    })
  },
}
