const STORE = 'keys'
const KEY = 'signIn'

const answerOf = <Answer>(request: IDBRequest<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

async function withKeys<Answer>(operation: (keys: IDBObjectStore) => IDBRequest<Answer>) {
  const opening = indexedDB.open('biometrics')
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE)
  const database = await answerOf(opening)
  try {
    return await answerOf(operation(database.transaction(STORE, 'readwrite').objectStore(STORE)))
  } finally {
    database.close()
  }
}

/** Holds the private key in a form that can be used but not read. */
export const keyStore = {
  read: (): Promise<CryptoKey | undefined> => withKeys(keys => keys.get(KEY)),
  write: (key: CryptoKey) => withKeys(keys => keys.put(key, KEY)),
  remove: () => withKeys(keys => keys.delete(KEY)),
}
