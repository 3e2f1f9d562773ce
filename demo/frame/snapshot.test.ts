// @vitest-environment node
import { mkdtempSync, readdirSync, rmSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { inspect } from 'node:util'
import { beforeEach, expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { keepIn } from './server.ts'
import { openSnapshot } from './snapshot.ts'
import { PARENT, send, signIn } from './testClient.ts'

let folder: string
/**
 * Each call reads the file again, as a new start of the server would. The file `code.ts` stands
 * for the demo's code, whose hash is saved with the data.
 */
const open = () => openSnapshot(`${folder}/snapshot`, [`${folder}/code.ts`])

beforeEach(() => {
  folder = mkdtempSync(`${tmpdir()}/demo-`)
  writeFileSync(`${folder}/code.ts`, 'first')
  return () => rmSync(folder, { recursive: true })
})

it('keeps a login and what the user did over a restart', async () => {
  const before = open()
  // The stores are still empty here, so the login and the deletion below are written into the very
  // map that `save` writes out.
  keepIn(before.stores)
  const token = await signIn(PARENT)
  await send('DeleteMyThread', { id: 't1001' }, token)
  before.save()
  // The draft was renamed to the snapshot, so no third file may be left.
  expect(readdirSync(folder).sort()).toEqual(['code.ts', 'snapshot'])

  // The same token is used without a new login, so the session has to come out of the file too.
  keepIn(open().stores)
  expect((await send('viewThread', { threadId: 't1001' }, token)).retcode).toBe(errorCode.ERR_TARGET_DELETED)
})

it('keeps sets and bytes, and an object that two stores share stays one', () => {
  const { stores, save } = open()
  const shared = { likes: new Set(['a']), picture: Uint8Array.of(1, 2) }
  stores.set('one', shared).set('other', shared)
  save()
  const after = open().stores
  // `toBe` asks for the same object, not an equal one. That holds because all stores are
  // serialized together in one piece.
  expect(after.get('one')).toBe(after.get('other'))
  expect(inspect(after.get('one'))).toBe(inspect(shared))
})

// The file is sound until `spoil` runs. Twenty bytes can't be deserialized, and changed code gives
// another hash; both lead to an empty map instead of an error.
it.each([
  ['the file is cut off', () => truncateSync(`${folder}/snapshot`, 20)],
  ['the code has changed', () => writeFileSync(`${folder}/code.ts`, 'second')],
])('begins anew when %s', (_, spoil) => {
  const { stores, save } = open()
  stores.set('users', [])
  save()
  spoil()
  expect(open().stores.size).toBe(0)
})
