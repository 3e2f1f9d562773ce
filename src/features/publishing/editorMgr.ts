import { shallowReactive } from 'vue'
import { eEventType, registerEvent } from '@/core/app/customEvent'
import { newThreadType, threadItemType } from '@/core/content/enums'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { checkUserAuth, USER_AUTH, userInfo } from '@/core/user/userConfig'
import { keepOverReload } from '@/kit/browser/reload'
import { observePages, stack } from '@/kit/pages'
import { CAnswerEditor } from './drafts/answerEditor'
import { CDiaryEditor } from './drafts/diaryEditor'
import { EditorType } from './drafts/editorType'
import { CPostEditor } from './drafts/postEditor'
import { CQuestionEditor } from './drafts/questionEditor'
import { CReplyEditor } from './drafts/replyEditor'
import { CReviewEditor } from './drafts/reviewEditor'
import type { ThreadDetail } from './drafts/threadDetail'
import { CVideoEditor } from './drafts/videoEditor'
import { saveVoteIdList } from './voteMgr'

/** One draft of each kind for as long as the app runs. Screens can follow their fields. */
const drafts = {
  [EditorType.Post]: shallowReactive(new CPostEditor()),
  [EditorType.Question]: shallowReactive(new CQuestionEditor()),
  [EditorType.Answer]: shallowReactive(new CAnswerEditor()),
  [EditorType.Review]: shallowReactive(new CReviewEditor()),
  [EditorType.Video]: shallowReactive(new CVideoEditor()),
  [EditorType.Diary]: shallowReactive(new CDiaryEditor()),
  [EditorType.Reply]: shallowReactive(new CReplyEditor()),
}

type Drafts = typeof drafts
export type Draft = Drafts[EditorType]

const allDrafts: Draft[] = Object.values(drafts)
const kept = keepOverReload('drafts', () => ({ drafts, author }))
for (const draft of allDrafts) Object.assign(draft, kept?.drafts[draft.type])

/** The draft of a kind; any other number gives the thread. */
export function getEditor<Type extends EditorType>(type: Type): Drafts[Type]
export function getEditor(type: number): Draft
export function getEditor(type: number): Draft {
  return drafts[type as EditorType] ?? drafts[EditorType.Post]
}

const isOpen = (id: string) => stack().some(({ options }) => options.articleId === id)

/**
 * Takes an existing item into the draft of its kind, for the page whose query names it as `articleId`. Null when it can't
 * be edited or when that page was closed meanwhile.
 */
export async function editArticle(id: string): Promise<Draft | null> {
  const draft = allDrafts.find(({ isEdit, articleId }) => isEdit && articleId === id) ?? (await load(id))
  if (!draft || isOpen(id)) return draft
  draft.clear()
  return null
}

function load(id: string): Promise<Draft | null> | null {
  switch (id.charAt(0)) {
    case 'd':
      return drafts[EditorType.Diary].handleEditorArticle(id)
    case 'q':
      return drafts[EditorType.Question].handleEditorArticle(id)
    case 's':
      return drafts[EditorType.Answer].handleEditorArticle(id)
    case 'c':
      return drafts[EditorType.Reply].handleEditorArticle(id)
    case 't':
      return loadThread(id)
    default:
      return null
  }
}

async function loadThread(threadId: string): Promise<Draft | null> {
  const { data } = await sendRequest<ThreadDetail>(command.viewThread, { threadId })
  if (!checkRsp(data)) return null
  const { type, items } = data.body
  if (type === newThreadType.VIDEO) return drafts[EditorType.Video].handleThread(data.body, threadId)
  const isReview = items.length > 0 && items.every((item) => item.type !== threadItemType.app)
  return drafts[isReview ? EditorType.Review : EditorType.Post].handleThread(data.body, threadId)
}

// An edit ends with its page, however that was left: the next new item must not be saved over it.
observePages({
  unload({ options }) {
    allDrafts.find(({ isEdit, articleId }) => isEdit && articleId === options.articleId)?.clear()
  },
})

const signedInUser = () => (checkUserAuth(USER_AUTH.REGISTED) ? userInfo.getUid : undefined)
let author: string | undefined = kept?.author ?? signedInUser()

/** Another user must not see what the last one wrote. A visitor who signs in goes on writing. */
registerEvent(eEventType.LOGIN_SUCCESS, () => {
  const user = signedInUser()
  if (!user) return
  if (author && author !== user) {
    for (const draft of allDrafts) {
      if (draft.isEdit) draft.clear() // now it is the new item that waited
      draft.clear()
    }
    saveVoteIdList()
  }
  author = user
})
