/*
 * Opens the pages on which something new is written, passing the editor type, the way back and the
 * circle in the address. Posts and videos open directly; questions and answers first need a phone
 * number.
 */
import { checkUserAuthAndJump, USER_AUTH } from '@/core/userConfig'
import { push } from '@/kit/pages'
import { EditorType } from './drafts/editorType'
import { getEditor } from './editorMgr'

/** Id, name and education app of the circle that something is written in; empty for none */
export type CircleFromApp = string[]

/**
 * `Number` makes one form of both kinds of flag: true and 1 become "1", false and 0 become "0".
 */
const openEditor = (type: EditorType, leadsBack: boolean | number, circle: CircleFromApp) =>
  push(
    `/community/post/post?editorType=${type}&isNeedNavigateBack=${Number(leadsBack)}&circleFromApp=${toText(circle)}`,
  )

/** An "&" in the name would end the value. */
const toText = (circle: CircleFromApp) => circle.join(',').replaceAll('&', '＆')

export const onThread = (isNeedNavigateBack: boolean | number = 0, circleFromApp: CircleFromApp = []) =>
  openEditor(EditorType.Post, isNeedNavigateBack, circleFromApp)

export const onVideo = (circleFromApp: CircleFromApp = []) =>
  push(`/community/video/select-video?circleFromApp=${toText(circleFromApp)}`)

export async function onAsk(isNeedNavigateBack: boolean | number, circleFromApp: CircleFromApp = []) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  await openEditor(EditorType.Question, Boolean(isNeedNavigateBack), circleFromApp)
}

export async function onAnswer(questionId: string) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  // The address does not carry the question, so its id must be on the answer draft before the page
  // opens.
  getEditor(EditorType.Answer).questionId = questionId
  await push(`/community/post/post?editorType=${EditorType.Answer}&isNeedNavigateBack=1`)
}
