import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eFeedbackType, type FeedbackItem, MAX_FEEDBACK_LENGTH } from '../../../src/features/search/help/commands.ts'
import { listOf, text } from '../../../src/kit/check.ts'
import { parameters } from '../../core/tables/parameters.ts'
import { now } from '../../frame/clock.ts'
import { fail, on } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { isUploaded } from '../../frame/uploads.ts'
import { moderate } from '../../publishing/writing.ts'
import { seededFeedback } from './seeds.ts'

const PAGE_SIZE = 10
const SECONDS_TO_ANSWER = 10
const ANSWER = '感谢您的反馈！我们已经记下并转给负责的同事，有结果会在这里告诉您。'

/** Oldest first, with pictures as paths. The staff's answer is written at once, and shows when its time has come. */
const messagesOf = keptByUser('feedback', (uid): FeedbackItem[] => (uid === '10001' ? seededFeedback() : []))

on('postFeedback', { takes: { content: text, contract: text, picture: listOf(text) } }, ({ data, user, origin }) => {
  const paths = data.picture.map((address) => address.replace(`${origin}/cdn/`, ''))
  const hasText = data.content.length > 0 && data.content.length <= MAX_FEEDBACK_LENGTH
  if (!hasText || paths.length > parameters.FEEDBACK_MAX_PICTURES || !paths.every(isUploaded))
    fail(errorCode.ERR_MSG_PARAM)
  moderate(data.content)

  const messages = messagesOf(user.uid)
  // One answer serves all that came before it.
  if ((messages.at(-1)?.ts ?? 0) > now()) messages.pop()
  messages.push(
    { is_edit: 0, type: eFeedbackType.text, content: data.content, ts: now() },
    ...paths.map((content) => ({ is_edit: 0, type: eFeedbackType.picture, content, ts: now() })),
    { is_edit: 1, type: eFeedbackType.text, content: ANSWER, ts: now() + SECONDS_TO_ANSWER },
  )
})

/** An anchor is the place of a page's oldest message, so new ones shift no page. */
on('getFeedback', { takes: { anchor: text } }, ({ data, user, origin }) => {
  const written = messagesOf(user.uid).filter(({ ts }) => ts <= now())
  const end = data.anchor ? Number(data.anchor) : written.length
  const start = Math.max(end - PAGE_SIZE, 0)
  const told = (message: FeedbackItem) =>
    message.type === eFeedbackType.picture ? { ...message, content: `${origin}/cdn/${message.content}` } : message
  return { feedback_list: written.slice(start, end).map(told).reverse(), anchor: String(start) }
})
