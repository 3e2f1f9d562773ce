/*
 * Decides what the user may do with a question and carries it out. Ownership, found by comparing
 * the author's uid with the user's, settles which operations the sheet offers and whether
 * following is allowed. The sheet's choice comes back to onOperate, which passes it on to
 * reporting, editing or deleting.
 */
import { articleClass } from '@/core/content/enums'
import { setMyFollowedAsk } from '@/core/content/people/follows'
import { isMarked } from '@/core/content/people/marks'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { getImageRoute, getTextById } from '@/core/tables/dataMgr'
import { deleteMews, modifyContent } from '@/features/reading'
import { toast } from '@/kit/overlays'
import { linkTo, push } from '@/kit/pages'
import { askDel } from '../askClient'
import { type ChosenOperation, DELETE, EDIT, REPORT, sendChosenReport } from '../operations'
import type { QuestionInfo } from '../records'

export const isSelfQuestion = ({ author_info }: QuestionInfo) => author_info.uid === userInfo.getUid

/**
 * Toggles: a question that is marked as followed sends 0, an unmarked one 1.
 */
export function focusAsk(questionId: string, question: QuestionInfo) {
  if (isSelfQuestion(question)) toast({ title: '您不能关注自己的问题' })
  else void setMyFollowedAsk(questionId, isMarked('question', questionId, question.is_focus) ? 0 : 1)
}

export function onInvite(questionId: string, { circle_info }: QuestionInfo) {
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
  // A question without a circle opens the page with an undefined circleId.
  void push('/community/faqs/invite/invite', { questionId, circleId: circle_info[0]?._id })
}

export const operateList = (question: QuestionInfo) => (isSelfQuestion(question) ? [EDIT, DELETE] : [REPORT])

/**
 * A deletion needs all three; a report or an edit uses the id alone.
 */
interface Place {
  questionId: string
  /** In the list that opened the page */
  index: number
  leave(): Promise<void>
}

export async function onOperate({ name, reason }: ChosenOperation, question: QuestionInfo, place: Place) {
  const { questionId, index, leave } = place
  // The reason is tested before the name: REPORT chosen without one matches no branch and does
  // nothing.
  if (reason) await sendChosenReport(articleClass.thread, questionId, reason)
  else if (name === EDIT.name) await modifyContent(questionId, question)
  else if (name === DELETE.name)
    deleteMews(questionId, index, { content: await getTextById('feed_sure_delete'), remove: askDel, leave })
}

export const questionShareData = async (questionId: string, { title }: QuestionInfo) => ({
  path: linkTo('/community/faqs/question-detail/question-detail', { share: 1, questionId }),
  title,
  desc: '在Velmora，查看更多精彩答案',
  imageUrl: await getImageRoute('icon_logo'),
})
