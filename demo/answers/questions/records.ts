/*
 * Finds questions and answers among the threads, sorts answers for a viewer and builds the records
 * sent to the client. Commands begin with a lookup that either returns a live thread or ends the
 * command. Money figures are worked out in the reward module from the payments made, so nothing
 * here stores a remainder.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { type AnswerInfo, answerSort, type QuestionInfo } from '../../../src/features/answers/records.ts'
import type { User } from '../../account/users.ts'
import { fail } from '../../frame/commands.ts'
import { countOf, relations } from '../../people/social.ts'
import { picturesOf } from '../../reading/blocks.ts'
import { answersTo, type Thread, threadDetail, threads } from '../../reading/threads.ts'
import { isRewarded, isRewardOpen, rewardEnd, rewardLeft } from './rewards.ts'

function existingOfKind(letter: 'q' | 's', id: string, unknown: number): Thread {
  // The first letter of the id tells the kind. Asked for a question, t1001 ends with the error for
  // an unknown one although such a thread may exist.
  const thread = threads().find((entry) => entry.id === id && id.startsWith(letter)) ?? fail(unknown)
  // A deleted thread is still in the list, which is what allows an error of its own.
  return thread.deleted ? fail(errorCode.ERR_TARGET_DELETED) : thread
}

/** The question, unless there is none or it was deleted: then the command ends. */
export const existingQuestion = (id: string) => existingOfKind('q', id, errorCode.ERR_ASK_NOT_EXIST)

/** As existingQuestion, for an answer. */
export const existingAnswer = (id: string) => existingOfKind('s', id, errorCode.ERR_ANSWER_ID_NOT_EXIST)

/**
 * The stored number is a starting value to which the recorded likes are added: 12 stored and 3
 * recorded give 15.
 */
const likesOf = ({ id, likes }: Thread) => likes + countOf('likes', id)

/** The answers that the viewer sees, in an order of answerSort. By default the rewarded lead, then the most liked. */
export function sortedAnswers(askId: string, viewer: User, sortType: number): Thread[] {
  const { blocked } = relations(viewer.uid)
  const newestFirst = answersTo(askId)
    .filter(({ by }) => !blocked.has(by))
    .sort((one, other) => other.timestamp - one.timestamp)
  if (sortType === answerSort.newest) return newestFirst
  // Subtracting the flags puts a rewarded answer with 2 likes before an unrewarded one with 40.
  // The sort is stable, so where both reward state and likes are equal the newer answer stays
  // first. It reorders the filtered copy, not the shared threads.
  return newestFirst.sort(
    (one, other) => Number(isRewarded(other.id)) - Number(isRewarded(one.id)) || likesOf(other) - likesOf(one),
  )
}

export function questionInfo(question: Thread, viewer: User): QuestionInfo {
  const detail = threadDetail(question, viewer)
  const { title, contentHtml, author_info, timestamp, recommend, tag_content, lower_age, upper_age } = detail
  // Zero stands for a question without a reward, which then gets is_reward 0 and no end time.
  const reward = question.more?.reward_money ?? 0
  // reward and reward_money keep the full amount, while reward_result is what is left: 1000 with
  // 300 given shows 700. can_set_reward is 1 as long as something is left and the deadline has not
  // come.
  return {
    title,
    contentHtml,
    author_info,
    timestamp,
    recommend,
    tag_content,
    lower_age,
    upper_age,
    circle_info: detail.circle_list.map(({ _id, title }) => ({ _id, name: title })),
    is_reward: reward ? 1 : 0,
    reward,
    reward_money: reward,
    reward_result: rewardLeft(question),
    reward_ts: reward ? rewardEnd(question) : 0,
    can_set_reward: isRewardOpen(question) ? 1 : 0,
    is_focus: relations(viewer.uid).followedQuestions.has(question.id) ? 1 : 0,
    self_answer_id: answersTo(question.id).find(({ by }) => by === viewer.uid)?.id ?? '',
  }
}

/** `among` are the answers in the order from which the next one is named. */
export function answerInfo(answer: Thread, viewer: User, among: Thread[] = []): AnswerInfo {
  const detail = threadDetail(answer, viewer)
  const { title, contentHtml, author_info, timestamp, recommend, lower_age, upper_age } = detail
  // next_id is found by object identity, so among must hold the same Thread objects and not
  // copies. The last answer gets an empty next_id, and so does any answer when among is left out.
  // The thumbnails keep plain addresses and drop other media.
  return {
    answer_id: answer.id,
    ask_id: answer.more?.ask_id ?? '',
    title,
    contentHtml,
    author_info,
    timestamp,
    recommend,
    lower_age,
    upper_age,
    anonymity: answer.more?.anonymity ?? 0,
    thumbnails: picturesOf(answer).filter((picture) => typeof picture === 'string'),
    replys: detail.comment_count,
    likes: detail.like_count,
    collects: detail.collect_count,
    is_self_like: detail.is_like,
    is_reward: Number(isRewarded(answer.id)),
    next_id: among[among.indexOf(answer) + 1]?.id ?? '',
  }
}
