/*
 * Decides what a user may do with an answer and carries it out. The page asks the `can…` checks
 * and `operateList` what to offer, and hands the chosen entry to `onOperate`. Whether an author is
 * followed or the answer collected is read from the shared marks each time, so a toggle turns the
 * present state round, not the one at loading.
 */
import { articleClass } from '@/core/content/enums'
import { setMyFollowedUser } from '@/core/content/people/follows'
import { countMarks, isMarked, isMarkKnown } from '@/core/content/people/marks'
import { collectOperate } from '@/core/content/people/social'
import { userInfo } from '@/core/session/userInfo'
import { getTextById } from '@/core/tables/dataMgr'
import { deleteMews, isVisitor, modifyContent } from '@/features/reading'
import { answerDel } from '../askClient'
import { type ChosenOperation, DELETE, EDIT, REPORT, sendChosenReport } from '../operations'
import type { AnswerDetail } from './useAnswer'

const COLLECT = { name: '收藏', icon: '/static/btn_collection_n.png' }
const UNCOLLECT = { name: '取消收藏', icon: '/static/btn_collection_s.png' }

/**
 * Relies on the question, which names the user's own answer, and not on the author, who may be
 * anonymous.
 */
const isSelfAnswer = ({ answer, question }: AnswerDetail) => question.self_answer_id === answer.answer_id

/** Not while it is unknown whether the user does so already */
export const canFollow = (detail: AnswerDetail) =>
  !detail.answer.anonymity && !isSelfAnswer(detail) && isMarkKnown('user', detail.answer.author_info.uid)

/**
 * One answer for each user, and none to her own question.
 */
export const canWriteAnswer = ({ question }: AnswerDetail) =>
  !isVisitor() && !question.self_answer_id && question.author_info.uid !== userInfo.getUid

export const isFollowed = ({ answer }: AnswerDetail) => isMarked('user', answer.author_info.uid)

/**
 * Sends the opposite of the present mark: 0 ends a follow, 1 starts one.
 */
export const onFocusUser = (detail: AnswerDetail) =>
  setMyFollowedUser(detail.answer.author_info.uid, isFollowed(detail) ? 0 : 1)

/** How the answer is collected by now */
export const collectionOf = ({ answer: { answer_id, collects }, isCollected }: AnswerDetail) => ({
  isOn: isMarked('collection', answer_id, isCollected),
  count: countMarks('collection', answer_id, isCollected, collects),
})

/**
 * Asks `collectionOf` and not `isCollected`, which only tells the state at loading; a second tap
 * would otherwise repeat the first.
 */
export const onCollectAnswer = (detail: AnswerDetail) =>
  collectOperate(detail.answer.answer_id, articleClass.answer, collectionOf(detail).isOn ? 0 : 1)

/**
 * The order here is the order in the sheet. The collect entry is chosen anew on each call, so the
 * sheet has to be built when it opens.
 */
export function operateList(detail: AnswerDetail) {
  if (isSelfAnswer(detail)) return [EDIT, DELETE]
  return [REPORT, collectionOf(detail).isOn ? UNCOLLECT : COLLECT]
}

/** `index` is the place of the answer in the list that opened the page. */
export async function onOperate({ name, reason }: ChosenOperation, detail: AnswerDetail, index: number) {
  // A reason settles the matter before the name is looked at. Any name not matched below toggles
  // the collection, so a new operation needs a branch of its own before the last.
  const { answer_id } = detail.answer
  if (reason) await sendChosenReport(articleClass.answer, answer_id, reason)
  else if (name === EDIT.name) await modifyContent(answer_id, detail.answer)
  else if (name === DELETE.name)
    deleteMews(answer_id, index, { content: await getTextById('feed_sure_delete'), remove: answerDel })
  else await onCollectAnswer(detail)
}
