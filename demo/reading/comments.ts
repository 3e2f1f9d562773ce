/*
 * Gives the floors of a thread as plain comments and turns new comments into floors. Reading takes
 * a floor's blocks apart into lines of text and pictures; writing goes the other way and packs
 * both as blocks in JSON for addFloor. The three commands for writing share one function and
 * differ in the field that names the thread.
 */
import type { CommentInfo } from '../../src/core/content/comments/records.ts'
import { type Checked, listOf, number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { subjectOf } from '../people/notices/subjects.ts'
import { WRITER } from '../publishing/writing.ts'
import { blocksOf } from './blocks.ts'
import { addFloor, existingFloor, type Floor, floorsOf, plainFloor } from './floors.ts'
import { repliesOf } from './replies.ts'
import { existing } from './threads.ts'

// Comments are the floors of a thread in a plainer form.

function commentOf(floor: Floor, viewer: User): CommentInfo {
  const { commentId, author_info, timestamp, likes } = plainFloor(floor, viewer)
  const blocks = blocksOf({ text: '', contentHtml: floor.contentHtml })
  // A list block holds several strings, a paragraph one; flatMap makes a line of each. A paragraph
  // and a list of two entries become three lines.
  const lines = blocks.filter(({ type }) => type.startsWith('t_')).flatMap(({ content }) => content)
  const thumbnails = blocks.filter(({ type }) => type === 'p_0').flatMap(({ content }) => content)
  const replies = repliesOf(floor).length
  return { commentId, author_info, timestamp, likes, contentHtml: lines.join('\n'), thumbnails, replies }
}

on('viewCommentsList', { takes: { pageId: text, anchor: text, pageType: number } }, ({ data, user }) => {
  // Deleted floors go before the paging, so they take no places on a page.
  const floors = floorsOf(existing(data.pageId)).filter(({ deleted }) => !deleted)
  const { entries, anchor } = pageOf(floors, data.anchor)
  return { comments_list: entries.map((floor) => commentOf(floor, user)), anchor }
})

on('queryCommentById', { takes: { id: text } }, ({ data, user }) => commentOf(existingFloor(data.id), user))

on('viewSpecialComments', { takes: { special_comments_list: listOf(text) } }, ({ data, user }) => ({
  comments_list: data.special_comments_list.flatMap((id) => {
    // Unknown or deleted ones drop out, so the answer may be shorter than the list of ids asked
    // for.
    const { thread, floor } = subjectOf(id) ?? {}
    return floor && !floor.deleted && !thread?.deleted ? commentOf(floor, user) : []
  }),
}))

const COMMENT = { contentHtml: text, thumbnails: listOf(text) }

function comment(threadId: string, user: User, { contentHtml, thumbnails }: Checked<typeof COMMENT>) {
  const pictures = thumbnails.map((content) => ({ type: 'p_0', content }))
  // The text becomes one t_0 block even with line breaks in it, and comes first; the pictures
  // follow in their order.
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
