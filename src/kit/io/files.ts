import { timedFetch } from './timedFetch'

// A path is text. A temporary file is an address of the browser's memory with the file's name behind a "#" that the
// browser ignores. Saved files lie in IndexedDB, which, unlike Cache Storage, also works without https.
const SAVED = 'saved://'

/** A path for a file that lasts until the app ends. */
export const temporaryPath = (file: Blob, name: string) => `${URL.createObjectURL(file)}#${nameOf(name)}`

export function download(url: string): Promise<{ statusCode: number; path: string }> {
  return timedFetch(url, {}, async (response) => ({
    statusCode: response.status,
    path: temporaryPath(await response.blob(), url.replace(/[?#].*/, '')),
  }))
}

/** Keeps a temporary file for good and gives its new path. */
export async function saveFile(path: string): Promise<string> {
  const file = await readFile(path)
  const saved = `${SAVED}${Date.now()}-${Math.random().toString(36).slice(2)}/${file.name}`
  await inStore('readwrite', (store) => store.put(file, saved))
  return saved
}

export async function removeFile(path: string): Promise<void> {
  if (path.startsWith(SAVED)) await inStore('readwrite', (store) => store.delete(path))
  else URL.revokeObjectURL(path.replace(/#.*/, ''))
}

/** An address that an <img> or a <video> can show. Web addresses stay as they are. */
export async function fileSource(path: string): Promise<string> {
  const plain = withoutScheme(path)
  return plain.startsWith(SAVED) ? temporaryPath(await readFile(plain), plain) : plain
}

export async function readFile(path: string): Promise<File> {
  const plain = withoutScheme(path)
  const content = plain.startsWith(SAVED)
    ? await inStore<Blob | undefined>('readonly', (store) => store.get(plain))
    : await timedFetch(plain, {}, async (response) => (response.ok ? response.blob() : undefined))
  if (!content) throw new Error(`no file ${path}`)
  return new File([content], nameOf(plain), { type: content.type })
}

const withoutScheme = (path: string) => path.replace(/^file:\/\//, '')

const nameOf = (path: string) => path.replace(/^.*[/#]/, '').replace(/[^\w.-]/g, '_')

function inStore<T>(mode: IDBTransactionMode, act: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const opening = indexedDB.open('velmora-files')
    opening.onupgradeneeded = () => opening.result.createObjectStore('files')
    opening.onerror = () => reject(opening.error)
    opening.onsuccess = () => {
      const transaction = opening.result.transaction('files', mode)
      const request = act(transaction.objectStore('files'))
      transaction.oncomplete = () => resolve(request.result)
      transaction.onabort = () => reject(transaction.error)
      opening.result.close() // once the transaction has ended
    }
  })
}
