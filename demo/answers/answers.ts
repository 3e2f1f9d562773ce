/*
 * Handles questions and their answers, which are both threads that differ by `type` and by what
 * lies in `more`. Asking takes the offered reward from the balance before the question is
 * published. An answer points to its question through `ask_id` and takes over its title and
 * channel, while the question keeps a running count of its answers.
 */
import { newThreadType } from '../../src/core/content/enums.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { listOf, number, onOff, text, textOrNumber } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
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
} from '../publishing/writing.ts'
import { existing, threadDetail } from '../reading/threads.ts'
import { changePurse } from '../wallet/purse.ts'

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
  // The sign is checked first: a negative reward would turn `-reward` into a gain for the asker.
  // `changePurse` takes the money as it answers, so nothing that may refuse the question for its
  // wording should come later.
  if (reward < 0 || !changePurse(user.uid, 'balance', -reward, '提问悬赏')) fail(errorCode.ERR_BALANCE_NOT_ENOUGH)
  const more = { type: newThreadType.ASK, answers: 0, is_reward, reward_money: reward, anonymity }
  const settings = { ...placeOf(data), tag_content }
  const { id, timestamp } = publish('q', user, { title, contentHtml, channel: channelOf(circle), settings, more })
  return { ask_id: id, timestamp }
})

on('viewAsk', { takes: { ask_id: text } }, ({ data, user }) => {
  const question = threadDetail(existing(data.ask_id), user)
  // Questions that were stored without a reward show 0. The amount goes out under two names,
  // `reward` and `reward_money`.
  const { is_reward = 0, reward_money = 0, circle_list } = question
  return { ...question, is_reward, reward: reward_money, reward_money, circle_info: circle_list[0] ?? {} }
})

const SAVED_QUESTION = { title: text, content_html: blocks, category: number, ...AGES, ask_id: text }

on('cmdModifyAsk', { ...WRITER, takes: SAVED_QUESTION }, ({ data, user }) => {
  const { ask_id, title, content_html: contentHtml, lower_age, upper_age } = data
  save(ask_id, user, { title, contentHtml, settings: { lower_age, upper_age } })
})

const ANSWER = { ...CONTENT, ask_id: text, anonymity: onOff }

on('answerQuestion', { ...WRITER, takes: { ...ANSWER, ts: textOrNumber } }, ({ data, user }) => {
  const { contentHtml, ask_id, anonymity } = data
  const question = existing(ask_id)
  const { title, channel } = question
  const more = { type: newThreadType.answer, ask_id, anonymity }
  const answer = publish('s', user, { title, contentHtml, channel, more })
  // Counted once the answer is published. A question without a count starts from 0.
  question.more = { ...question.more, answers: (question.more?.answers ?? 0) + 1 }
  return { answer_id: answer.id }
})

on('viewAnswer', { takes: { answer_id: text, sort_type: number } }, ({ data, user }) => {
  const answer = existing(data.answer_id)
  // Threads of other types have no `ask_id`, so asking for one of them as an answer ends here.
  const ask_id = answer.more?.ask_id ?? fail(errorCode.ERR_ANSWER_NOT_EXIST)
  return { ...threadDetail(answer, user), ask_id }
})

on('cmdAuthorAnswerSave', { ...WRITER, takes: { ...ANSWER, answer_id: text } }, ({ data, user }) => {
  save(data.answer_id, user, { contentHtml: data.contentHtml })
})
