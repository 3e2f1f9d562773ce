import { createHash } from 'node:crypto'
import { readFileSync, renameSync, writeFileSync } from 'node:fs'
import { deserialize, serialize } from 'node:v8'
import type { Stores } from './store.ts'

/**
 * The stores as the file holds them, and a way to write them back. They are empty when the file can't be read or was
 * begun by other code, whose data may have another shape. V8's format keeps maps, sets, bytes and shared objects.
 */
export function openSnapshot(file: string, codeFiles: string[]) {
  const code = fingerprint(codeFiles)
  const stores: Stores = read(file, code) ?? new Map()

  /** The file is whole at every moment, also when the process ends while it writes. */
  function save() {
    const draft = `${file}.${process.pid}`
    writeFileSync(draft, serialize({ code, stores }), { mode: 0o600 })
    renameSync(draft, file)
  }

  return { stores, save }
}

function fingerprint(files: string[]) {
  const hash = createHash('sha256')
  for (const file of files.toSorted()) hash.update(readFileSync(file))
  return hash.digest('hex')
}

function read(file: string, code: string): Stores | undefined {
  try {
    const saved = deserialize(readFileSync(file))
    return saved.code === code ? saved.stores : undefined
  } catch {
    return undefined
  }
}
