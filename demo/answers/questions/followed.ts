/*
 * Lists the questions that a given user follows, the last added first, in pages.
 */
import { text } from '../../../src/kit/check.ts'
import { on } from '../../frame/commands.ts'
import { shrinkingPage } from '../../frame/paging.ts'
import { relations } from '../../people/social.ts'
import { answersTo, threads } from '../../reading/threads.ts'

on('getFocusedAsk', { takes: { uid: text, anchor: text } }, ({ data, user }) => {
  const ids = [...relations(data.uid).followedQuestions].reverse()
  // An id whose question is gone or deleted yields an empty array, which flatMap drops.
  const questions = ids.flatMap((askId) => threads().find(({ id, deleted }) => id === askId && !deleted) ?? [])
  const { entries, anchor } = shrinkingPage(questions, data.anchor)
  // The list belongs to data.uid, but is_focused tells whether the caller follows the question.
  const list = entries.map(({ id, title, more }) => ({
    id,
    title,
    is_focused: Number(relations(user.uid).followedQuestions.has(id)),
    is_reward: more?.is_reward ?? 0,
    reward_money: more?.reward_money ?? 0,
    answer_count: answersTo(id).length,
  }))
  return { list, anchor }
})
