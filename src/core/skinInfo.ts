/*
 * Holds the current skin name in memory and in storage, with 'bright' as fallback.
 */
import { readStorage, writeStorage } from '@/kit/storage'

const KEY = 'skin_info'

export let skinInfo = 'bright'

export function setSkinInfo(name: string) {
  skinInfo = name
  writeStorage(KEY, name)
}

export function getSkinInfo() {
  skinInfo = readStorage<string>(KEY) || 'bright'
}
