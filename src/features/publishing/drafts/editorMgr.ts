import { ref, shallowReactive } from 'vue'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { tellOfLoss } from '@/core/client/unknownOutcome'
import { newThreadType, threadItemType } from '@/core/content/enums'
import { EditorType } from '@/core/content/writing/editorType'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { userInfo, userRestored } from '@/core/session/userInfo'
import { MISSING } from '@/core/use/useRecord'
import { keepOverReload } from '@/kit/browser/reload'
import { optional, record, shaped, text } from '@/kit/check'
import { ask } from '@/kit/overlays'
import { observePages, stack } from '@/kit/pages'
import { saveVoteIdList } from '../vote/voteMgr'
import { fetchItem } from './fetchItem'
import { fitsDraft } from './keptDraft'
import { CAnswerEditor } from './kinds/answerDraft'
import { CDiaryEditor } from './kinds/diaryDraft'
import { CPostEditor } from './kinds/postDraft'
import { CQuestionEditor } from './kinds/questionDraft'
import { CReplyEditor } from './kinds/replyDraft'
import { CReviewEditor } from './kinds/reviewDraft'
import { CVideoEditor } from './kinds/videoDraft'
import { lostReply } from './outcome'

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
const isKept = shaped({ drafts: record, author: optional(text) })
const kept = keepOverReload('drafts', () => ({ drafts, author }))
for (const draft of allDrafts) {
  const fields = isKept(kept) && kept.drafts[draft.type]
  if (fitsDraft(fields, draft)) Object.assign(draft, fields)
}

/** The draft of a kind; any other number gives the thread. */
export function getEditor<Type extends EditorType>(type: Type): Drafts[Type]
export function getEditor(type: number): Draft
export function getEditor(type: number): Draft {
  return drafts[type as EditorType] ?? drafts[EditorType.Post]
}

/** MISSING for an item that can't be edited, and nothing after a failure that may pass */
type Opened = Draft | typeof MISSING | undefined

const isOpen = (id: string) => stack().some(({ options }) => options.articleId === id)

/**
 * Takes an existing item into the draft of its kind, for the page whose query names it as `articleId`. It is MISSING too
 * when that page was closed meanwhile.
 */
export async function editArticle(id: string): Promise<Opened> {
  const draft = allDrafts.find(({ isEdit, articleId }) => isEdit && articleId === id) ?? (await load(id))
  if (!draft || draft === MISSING || isOpen(id)) return draft
  draft.clear()
  return MISSING
}

async function load(id: string): Promise<Opened> {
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
      return MISSING
  }
}

async function loadThread(threadId: string): Promise<Opened> {
  const thread = await fetchItem('viewThread', { threadId })
  if (!thread || thread === MISSING) return thread
  const { type, items, circle_list } = thread
  if (type === newThreadType.VIDEO) return drafts[EditorType.Video].handleThread(thread, threadId)
  // A post about a goods, too, was written into a circle, which a review never is.
  const isReview = !circle_list.length && items.length > 0 && items.every((item) => item.type !== threadItemType.app)
  return drafts[isReview ? EditorType.Review : EditorType.Post].handleThread(thread, threadId)
}

observePages({
  unload({ route, options }) {
    // An edit ends with its page, however that was left: the next new item must not be saved over it.
    allDrafts.find(({ isEdit, articleId }) => isEdit && articleId === options.articleId)?.clear()
    if (route === 'community/post/post' && options.editorType === String(EditorType.Post))
      drafts[EditorType.Post].dropUnusedOccasion()
  },
})

const signedInUser = () => (checkUserAuth(USER_AUTH.REGISTED) ? userInfo.getUid : undefined)
let author: string | undefined = (isKept(kept) && kept.author) || signedInUser()

/** How often a text was given up while its form may be open: that begins anew then. */
export const newBeginnings = ref(0)

/** Her last text may be published already, and she has come to write another one. */
export async function askAboutLoss(draft: Draft) {
  const givesUp = await ask('您上次写的内容可能已发布，要清空后重新写吗？', '清空', '继续编辑')
  if (givesUp === undefined) return
  draft.loss = ''
  if (!givesUp) return
  draft.beginAnew()
  newBeginnings.value++
}

/** Another user must not see what the last one wrote. A visitor who signs in goes on writing. */
function followUser() {
  const user = signedInUser()
  if (!user) return
  if (author && author !== user) {
    for (const draft of allDrafts) {
      if (draft.isEdit) draft.clear() // This brings back the new item that waited.
      draft.clear()
    }
    saveVoteIdList()
    newBeginnings.value++
  }
  author = user
}
followUser() // After a reload another one may have come already.
registerEvent(eEventType.LOGIN_SUCCESS, followUser)

const lost = allDrafts.find(({ loss }) => loss === 'unread')
if (lost) void userRestored.then(() => author === signedInUser() && lost.loss && tellOfLoss(lost, lostReply))
