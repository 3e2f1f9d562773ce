import type { ValueOf } from '@/core/base/enumeration'
import { requestBody } from '@/core/client/requests'
import { eFollowArticleType, eOperationType } from '@/core/content/enums'
import { unfollowUser } from '@/core/content/people/follows'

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
const blockReplies = { ...pullBlack, description: '将屏蔽该用户发布的内容' }
const report = operation(eOperationType.report, '举报', '提交举报的原因', 'report')
const unfocus = operation(eOperationType.unfocus, '不再关注该用户', '将取消关注该用户', 'report')
const manageFocus = operation(eOperationType.manageFocus, '管理我的关注', '将进入管理我的关注页面', 'report')
const unfocusQuestion = operation(eOperationType.unfocusQuestion, '取消关注问题', '将取消关注该问题', 'report')
const remove = operation(eOperationType.delete, '删除', '删除您发表的内容', 'delete')
const edit = operation(eOperationType.edit, '编辑', '编辑您发表的内容', 'edit')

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
  const { others = [], own = others } = menus[resourceType] ?? {}
  return isSelf ? own : others
}

/** The menu knows only the id of the content, so the server is asked who wrote it. */
export async function unfollowAuthor(infoId: string) {
  const isFeedArticle = infoId.startsWith('f')
  const content = await (isFeedArticle
    ? requestBody('getViewInfo', { infoId })
    : requestBody('viewThread', { threadId: infoId }))
  if (content) await unfollowUser(content.author_info.uid)
}
