/*
 * Sends the requests about questions, answers and their replies, and fills in the order and page
 * size that callers leave out. Reads hand on what the request gives, so callers have to check for
 * an empty result. Invitations and deletions come down to a boolean.
 */
import { sendDeletion } from '@/core/client/deletion'
import {
  checkRsp,
  errorCode,
  ignoreNoAnswer,
  requestBody,
  requestRecord,
  submit,
  submitOrFail,
  tellRefusal,
} from '@/core/client/requests'
import { deleMyArticle } from '@/core/content/threads/deleteArticle'
import { getTextById } from '@/core/tables/dataMgr'
import { sensitiveWords } from '@/core/tables/texts'
import { replySort } from './answer/commands'
import { answerSort } from './records'

/**
 * Gives MISSING for a question that is gone and undefined for any other failure; callers have to
 * tell the two apart.
 */
export const postGetQuestionDetail = (ask_id: string) => requestRecord('viewAsk', { ask_id })

export const answerInvite = async (ask_id: string, uid_list: string[]) =>
  Boolean(await submit('answerInvite', { ask_id, uid_list }))

/** The order decides which answer is named as the next one. */
export const viewAnswer = (answer_id: string, showError = true, sortType?: number) =>
  requestRecord('viewAnswer', { answer_id, sort_type: sortType || answerSort.default }, { showError })

/**
 * A `sortType` of 0 or NaN gets the default order as well, because of `||`.
 */
export const viewAskAnswers = (ask_id: string, anchor: string, sortType?: number) =>
  requestBody('viewAskAnswers', { ask_id, anchor, sort_type: sortType || answerSort.default })

/** With a `target_id` the replies under that reply. */
export const postGetAnswerReply = (
  answer_id: string,
  anchor: string,
  sortType?: number,
  target_id = '',
  size?: number,
) =>
  requestBody('cmdAnswerReplyList', {
    anchor,
    page_size: size || 10,
    answer_id,
    sort_type: sortType || replySort.newest,
    target_id,
  })

/** Fails without an answer: it would stand there twice. */
export const postAnswerReply = async (answer_id: string, contentHtml: string, ref_id: string) =>
  submitOrFail('answerReply', { answer_id, contentHtml, ref_id, ts: -1 }, await sensitiveWords())

/** A question stays once somebody was invited to answer it. */
export async function askDel(ask_id: string): Promise<boolean> {
  // Without an answer `reply` may be empty: then nothing is told here and the result is false.
  const reply = await sendDeletion('askDel', { ask_id }).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return true
  // Only this refusal gets a text of its own. For the others undefined is passed, which leaves the
  // words to `tellRefusal`.
  const isInvited = reply?.retcode === errorCode.ERR_ASK_BEEN_INVITED
  if (reply) await tellRefusal(reply.retcode, isInvited ? await getTextById('forum_question_cant_delete') : undefined)
  return false
}

export const answerDel = async (answerId: string) => Boolean(await deleMyArticle(answerId))
