import { type Checked, listOf, number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { WRITER } from '../publishing/writing.ts'
import { addFloor, floorById, floorsOf, plainFloor } from './floors.ts'
import { existing } from './threads.ts'

// Comments are the floors of a thread in a plainer form.

const commentOf = (...floor: Parameters<typeof plainFloor>) => ({ ...plainFloor(...floor), thumbnails: [], replies: 0 })

on('viewCommentsList', { takes: { pageId: text, anchor: text, pageType: number } }, ({ data, user }) => {
  const { entries, anchor } = pageOf(floorsOf(existing(data.pageId)), data.anchor)
  return { comments_list: entries.map((floor) => commentOf(floor, user)), anchor }
})

on('queryCommentById', { takes: { id: text } }, ({ data, user }) => commentOf(floorById(data.id), user))

const COMMENT = { contentHtml: text, thumbnails: listOf(text) }

function comment(threadId: string, user: User, { contentHtml, thumbnails }: Checked<typeof COMMENT>) {
  const pictures = thumbnails.map((content) => ({ type: 'p_0', content }))
  addFloor(threadId, user, JSON.stringify([{ type: 't_0', content: contentHtml }, ...pictures]))
}

for (const name of ['viewCommentFeeds', 'commentDiary'] as const) {
  on(name, { ...WRITER, takes: { ...COMMENT, id: text } }, ({ data, user }) => {
    comment(data.id, user, data)
  })
}

on('comment_thread', { ...WRITER, takes: { ...COMMENT, threadId: text } }, ({ data, user }) => {
  comment(data.threadId, user, data)
})
