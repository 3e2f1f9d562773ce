/*
 * Registers the commands for answers: write, save, delete, read, list and reward. The handlers
 * first look up the question or answer, which ends the command if it is unknown or deleted, and
 * only then change anything. Lists come from sortedAnswers, and answerInfo receives the whole
 * sorted list so that it can name the next answer.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { answerSort } from '../../../src/features/answers/records.ts'
import { number, onOff, text } from '../../../src/kit/check.ts'
import { parameters } from '../../core/tables/parameters.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { settleInvitations, tellOfAnswer } from '../../people/notices/causes.ts'
import { CONTENT, publish, save, WRITER } from '../../publishing/writing.ts'
import { noteRead } from '../../reading/reads.ts'
import { answersTo } from '../../reading/threads.ts'
import { answerInfo, existingAnswer, existingQuestion, sortedAnswers } from './records.ts'
import { giveReward } from './rewards.ts'

const ANSWER = { ...CONTENT, ask_id: text, anonymity: onOff }

on('answerQuestion', { ...WRITER, takes: { ...ANSWER, ts: number } }, ({ data, user }) => {
  const { contentHtml, ask_id, anonymity } = data
  const { title, channel, by: asker } = existingQuestion(ask_id)
  if (answersTo(ask_id).some(({ by }) => by === user.uid)) fail(errorCode.ERR_ANSWER_LIMIT)
  // The ask_id ties the answer to its question; the reward, the lists and the deletion of a
  // question find it through this field.
  const more = { type: newThreadType.answer, ask_id, anonymity }
  // Title and channel are taken from the question, not from the writer. Publishing comes before
  // the notice, which needs the new id.
  const answer = publish('s', user, { title, contentHtml, channel, more })
  tellOfAnswer(asker, { by: user.uid, id: answer.id })
  settleInvitations(user.uid, ask_id)
  return { answer_id: answer.id }
})

on('cmdAuthorAnswerSave', { ...WRITER, takes: { ...ANSWER, answer_id: text } }, ({ data, user }) => {
  // Just the content is handed on, so an edit neither changes the anonymity nor moves the answer
  // to another question.
  save(existingAnswer(data.answer_id).id, user, { contentHtml: data.contentHtml })
})

on('answerDel', { auth: 1, takes: { answer_id: text } }, ({ data, user }) => {
  const answer = existingAnswer(data.answer_id)
  if (answer.by !== user.uid) fail(errorCode.ERR_ANSWER_NOT_MINE)
  // The answer is marked and stays among the threads. Later lookups can then report it as deleted
  // rather than unknown, and what it was paid still counts against the reward.
  answer.deleted = true
})

on('viewAnswer', { takes: { answer_id: text, sort_type: number } }, ({ data, user }) => {
  const answer = existingAnswer(data.answer_id)
  noteRead(answer, user)
  return answerInfo(answer, user, sortedAnswers(answer.more?.ask_id ?? '', user, data.sort_type))
})

on('viewAskAnswers', { takes: { ask_id: text, anchor: text, sort_type: number } }, ({ data, user }) => {
  const answers = sortedAnswers(existingQuestion(data.ask_id).id, user, data.sort_type)
  const { entries, anchor } = pageOf(answers, data.anchor)
  // The page is cut from the list, but next_id is looked up in the full list. The last answer of a
  // page therefore names the first of the next page.
  return { anchor, answer_list: entries.map((answer) => answerInfo(answer, user, answers)) }
})

const ANSWERS_OF_A_VISITOR = parameters.COMMENT_REPLY_MAX_LENGTH

on('cmdH5AskAnswerList', { takes: { thread_id: text } }, ({ data, user }) => {
  const answers = sortedAnswers(existingQuestion(data.thread_id).id, user, answerSort.default)
  const info_list = answers.slice(0, ANSWERS_OF_A_VISITOR).map((answer) => answerInfo(answer, user, answers))
  // The total counts the answers before the cut, so it can exceed the length of info_list.
  return { total_num: answers.length, info_list }
})

on('setAnswerReward', { auth: 2, takes: { answer_id: text, reward: number } }, ({ data, user }) => {
  const answer = existingAnswer(data.answer_id)
  const question = existingQuestion(answer.more?.ask_id ?? '')
  // The giver must be the asker, and may not reward an answer of their own. Amount, deadline and
  // remainder are checked in giveReward.
  if (question.by !== user.uid || answer.by === user.uid) fail(errorCode.ERR_REWARD_NOT_MINE)
  giveReward(question, answer, data.reward)
})
