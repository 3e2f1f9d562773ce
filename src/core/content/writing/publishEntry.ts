/*
 * Opens the editor pages for posts, questions, answers, reviews and videos. Questions, answers and
 * reviews first pass a check for a bound phone and end there, without opening the editor, when it
 * fails; posts and videos are pushed without such a check here. The circle travels as one
 * comma-joined text, which parseCircle reads back.
 */
import { IsDisablePostVideo } from '@/core/phone/nativeBridge'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { push } from '@/kit/pages'
import { type CircleFromApp, circleToText } from './circle'
import { EditorType } from './editorType'

function openEditor(type: EditorType, leadsBack: boolean | 0 | 1, circle: CircleFromApp) {
  // Number turns true into 1 and false into 0, so the query holds 0 or 1 whichever form the caller
  // used. With no circle, circleFromApp is ''.
  const query = { editorType: type, isNeedNavigateBack: Number(leadsBack), circleFromApp: circleToText(circle) }
  return push('/community/post/post', query)
}

export const onThread = (isNeedNavigateBack: boolean | 0 | 1 = 0, circleFromApp: CircleFromApp = []) =>
  openEditor(EditorType.Post, isNeedNavigateBack, circleFromApp)

/** No screen offers to post a video while this doesn't hold. */
export const canPostVideo = () => !IsDisablePostVideo() && !userInfo.isIosReview

export const onVideo = (circleFromApp: CircleFromApp = []) =>
  push('/community/video/select-video', { circleFromApp: circleToText(circleFromApp) })

export async function onAsk(isNeedNavigateBack: boolean | 0 | 1, circleFromApp: CircleFromApp = []) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  await openEditor(EditorType.Question, isNeedNavigateBack, circleFromApp)
}

export type WriteKind = 'post' | 'ask' | 'video'

/** Opens the editor for a button of the write bar. */
export function onWrite(kind: WriteKind, isNeedNavigateBack: 0 | 1, circleFromApp: CircleFromApp = []) {
  // The video page gets no isNeedNavigateBack, so that argument has no effect for this kind.
  if (kind === 'video') return onVideo(circleFromApp)
  return (kind === 'ask' ? onAsk : onThread)(isNeedNavigateBack, circleFromApp)
}

export async function onAnswer(questionId: string) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  await push('/community/post/post', { editorType: EditorType.Answer, questionId, isNeedNavigateBack: 1 })
}

/** Opens the editor for a review of a goods. */
export async function onReview(goodsId: string, goodsName: string) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  await push('/community/post/post', { editorType: EditorType.Review, goodsId, goodsName })
}
