import { download, readFile } from '@/kit/io/files'
import { settings } from '@/settings'

const ALGORITHM = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' }

/** Whether the package from this address is signed with the key of the build. The signature lies beside it. */
export async function isAuthentic(path: string, url: string) {
  if (!settings.packageKey) return false
  const keyBytes = Uint8Array.from(atob(settings.packageKey), (character) => character.charCodeAt(0))
  const key = await crypto.subtle.importKey('spki', keyBytes, ALGORITHM, false, ['verify'])
  const signature = await download(`${url}.sig`)
  return crypto.subtle.verify(ALGORITHM, key, await contentOf(signature.path), await contentOf(path))
}

const contentOf = async (path: string) => (await readFile(path)).arrayBuffer()
