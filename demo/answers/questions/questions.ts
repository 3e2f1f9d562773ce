/*
 * Registers the commands to ask, view, change and delete a question. Asking takes the reward from
 * the asker's balance before the question is published, and deleting pays back what was not given
 * away. In between, the amount in reward_money stays as it was, and the remainder is worked out
 * from the payments.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { listOf, number, onOff, text } from '../../../src/kit/check.ts'
import { fail, on } from '../../frame/commands.ts'
import {
  AGES,
  anything,
  blocks,
  CONTENT,
  channelOf,
  moderate,
  PLACE,
  placeOf,
  publish,
  save,
  WRITER,
} from '../../publishing/writing.ts'
import { answersTo } from '../../reading/threads.ts'
import { changePurse } from '../../wallet/purse.ts'
import { invitedTo } from './invitations.ts'
import { existingQuestion, questionInfo } from './records.ts'
import { returnReward } from './rewards.ts'

const QUESTION = {
  ...CONTENT,
  ...PLACE,
  title: text,
  category: number,
  tag_content: listOf(anything),
  is_reward: onOff,
  reward: number,
  anonymity: onOff,
}

on('ask', { ...WRITER, takes: QUESTION }, ({ data, user }) => {
  const { title, contentHtml, circle, tag_content, is_reward, reward, anonymity } = data
  moderate(title, contentHtml) // before the money is taken
  // A negative reward must be refused first, since its negation would add money to the purse. For
  // 500 fen the purse is changed by -500, and a failed change ends the command before anything is
  // published.
  if (reward < 0 || !changePurse(user.uid, 'balance', -reward, '提问悬赏')) fail(errorCode.ERR_BALANCE_NOT_ENOUGH)
  const more = { type: newThreadType.ASK, is_reward, reward_money: reward, anonymity }
  const settings = { ...placeOf(data), tag_content }
  // The letter q matters: existingQuestion accepts no id that starts otherwise.
  const { id, timestamp } = publish('q', user, { title, contentHtml, channel: channelOf(circle), settings, more })
  return { ask_id: id, timestamp }
})

on('viewAsk', { takes: { ask_id: text } }, ({ data, user }) => questionInfo(existingQuestion(data.ask_id), user))

const SAVED_QUESTION = { title: text, content_html: blocks, category: number, ...AGES, ask_id: text }

on('cmdModifyAsk', { ...WRITER, takes: SAVED_QUESTION }, ({ data, user }) => {
  const { ask_id, title, content_html: contentHtml, lower_age, upper_age } = data
  // Title, content and ages are handed on. Reward and anonymity are not, so they remain as they
  // were when the question was asked.
  save(existingQuestion(ask_id).id, user, { title, contentHtml, settings: { lower_age, upper_age } })
})

/** Its answers go with it. */
on('askDel', { auth: 1, takes: { ask_id: text } }, ({ data, user }) => {
  const question = existingQuestion(data.ask_id)
  if (question.by !== user.uid) fail(errorCode.ERR_ASK_NOT_MINE)
  if (invitedTo(question.id).size) fail(errorCode.ERR_ASK_BEEN_INVITED)
  // After the deadline the rest has already gone back, and this does nothing.
  returnReward(question)
  // The answers are marked too, so opening one directly reports it as deleted.
  for (const thread of [question, ...answersTo(question.id)]) thread.deleted = true
})
