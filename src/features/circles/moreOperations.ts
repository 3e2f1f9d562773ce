/*
 * Defines the entries of the menu and carries out those that need the server. Entries are shared
 * constants that `menus` combines for each kind of content, and `operationsFor` picks from them.
 * Feedback goes out through `reportViolation`, while unfollowing goes through `feedMgr` and shows
 * its toast only when the state that comes back is 0.
 */
import type { ValueOf } from '@/core/app/enumeration'
import { eFollowArticleType, eOperationType } from '@/core/content/enums'
import { reportViolation } from '@/core/content/social'
import { getTextByLang } from '@/core/format/text'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { feedMgr } from '@/features/feed'
import { toast } from '@/kit/overlays'

export type OperationType = ValueOf<typeof eOperationType>

export interface Operation {
  type: OperationType
  name: string
  description: string
  icon: string
}

const operation = (type: OperationType, name: string, description: string, icon: string): Operation => ({
  type,
  name,
  description,
  icon,
})

const dislike = operation(eOperationType.dislike, '不感兴趣', '将减少推荐相似的内容', 'dislike')
const disapprove = operation(eOperationType.disapprove, '不喜欢', '您不喜欢该内容，并踩了一下', 'dislike')
const pullBlack = operation(eOperationType.pullBlack, '拉黑', '将减少推荐该作者的内容', 'blacklist')
/**
 * Keeps the type of `pullBlack`, so code that goes by the type treats both alike; only the
 * description differs.
 */
const blockReplies = { ...pullBlack, description: '将屏蔽该用户发布的内容' }
const report = operation(eOperationType.report, '举报', '提交举报的原因', 'report')
const unfocus = operation(eOperationType.unfocus, '不再关注该用户', '将取消关注该用户', 'report')
const manageFocus = operation(eOperationType.manageFocus, '管理我的关注', '将进入管理我的关注页面', 'report')
const unfocusQuestion = operation(eOperationType.unfocusQuestion, '取消关注问题', '将取消关注该问题', 'report')
const remove = operation(eOperationType.delete, '删除', '删除您发表的内容', 'delete')
const edit = operation(eOperationType.edit, '编辑', '编辑您发表的内容', 'edit')

/**
 * Several menus share these arrays, and `operationsFor` hands them out uncopied. Changing one in
 * place would change the other menus too.
 */
const forReplies = [disapprove, blockReplies, report]
const forOwn = [dislike, remove, report]

/** What the menu offers for the content of others, and for the user's own where that differs. */
const menus: Record<number, { others: Operation[]; own?: Operation[] }> = {
  [eFollowArticleType.defaultType]: { others: [dislike, pullBlack, report], own: forOwn },
  [eFollowArticleType.user]: { others: [dislike, unfocus, report] },
  [eFollowArticleType.tagShool]: { others: [dislike, manageFocus, report] },
  [eFollowArticleType.question]: { others: [dislike, unfocusQuestion, report], own: forOwn },
  [eFollowArticleType.answer]: { others: forReplies, own: [remove] },
  [eFollowArticleType.comment]: { others: forReplies, own: [remove, edit] },
  [eFollowArticleType.reply]: { others: forReplies },
}

/** The entries of the menu for content that reached the user in this way, a value of eFollowArticleType. */
export function operationsFor(resourceType: number, isSelf: boolean): Operation[] {
  // `own` falls back to `others`, which must therefore be unpacked first. The kind `user` has no
  // `own` and offers the same three entries either way; an unknown kind such as 99 gives an empty
  // list for both.
  const { others = [], own = others } = menus[resourceType] ?? {}
  return isSelf ? own : others
}

/** Tells the server what the user doesn't want to see; it answers with a thank-you, or refuses with a toast. */
export function sendFeedback(type: keyof typeof feedbacks, infoId: string, infoType: number) {
  const { operateType, thanks } = feedbacks[type]
  return reportViolation(infoId, infoType, operateType, 0, async () => toast({ title: await getTextByLang(thanks) }))
}

/**
 * A disapproval is sent with the operateType of a dislike and differs only in its thanks. The keys
 * also limit which types `sendFeedback` accepts.
 */
const feedbacks = {
  [eOperationType.dislike]: { operateType: eOperationType.dislike, thanks: 'forum_not_interested_feedback' },
  [eOperationType.disapprove]: { operateType: eOperationType.dislike, thanks: 'dislike_feedback' },
  [eOperationType.pullBlack]: { operateType: eOperationType.pullBlack, thanks: 'forum_block_successful' },
}

export async function unfollowAuthor(infoId: string) {
  const uid = await authorOf(infoId)
  // Without an author nothing is sent and `state` isn't 0. The strict comparison below matters,
  // since a missing uid is falsy as well and would pass a looser test.
  const state = uid && (await feedMgr.setMyFollowedUser(uid, 0))
  if (state === 0) toast({ title: '不再关注该用户' })
}

async function authorOf(infoId: string) {
  // An id such as 'f1' is looked up with getViewInfo, any other, such as 't1', with viewThread.
  const [path, data] = infoId.startsWith('f')
    ? [command.getViewInfo, { infoId }]
    : [command.viewThread, { threadId: infoId }]
  const reply = await sendRequest<{ author_info?: { uid: string } }>(path, data)
  // The body is read only after the reply has passed the check; a refused one gives no uid.
  return checkRsp(reply.data) ? reply.data.body.author_info?.uid : undefined
}

export async function unfollowQuestion(askId: string) {
  // The 0 passed in asks to unfollow, and the 0 that comes back confirms it; any other result
  // shows no toast here.
  if ((await feedMgr.setMyFollowedAsk(askId, 0)) === 0) toast({ title: '不再关注该问题' })
}
