/*
 * Keeps one mark for each user and page, and answers 0 for a page that the user hasn't marked.
 */
import type { UserPageStatus } from '../../src/core/content/records.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'

/** What users think of tool pages: 0 nothing, 1 useful, 2 not useful */
const marks = kept('pageMarks', () => new Map<string, number>())

const page = { type: number, id: text, note_id: text }
/**
 * Serializing the fields as an array keeps their borders: 'a' with 'bc' and 'ab' with 'c' give
 * different keys, which plain joining would mix up.
 */
const keyOf = (user: User, { type, id, note_id }: UserPageStatus) => JSON.stringify([user.uid, type, id, note_id])

on('getUserPageStatus', { takes: page }, ({ data, user }) => ({ status: marks().get(keyOf(user, data)) ?? 0 }))

on('setUserPageStatus', { takes: { ...page, status: number } }, ({ data, user }) => {
  // Checked before the write, so that the map holds no other values.
  if (![0, 1, 2].includes(data.status)) fail(errorCode.ERR_MSG_PARAM)
  marks().set(keyOf(user, data), data.status)
})
