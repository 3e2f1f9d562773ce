import { reactive, ref } from 'vue'
import { submitDeletion } from '@/core/client/deletion'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import { isVisitor } from '@/features/reading'
import { postGetAnswerReply } from '../askClient'
import type { AnswerReplyInfo } from '../records'
import { replySort } from './commands'
import type { AnswerDetail } from './useAnswer'

export interface ReplyBranch extends AnswerReplyInfo {
  /** The replies under it were fetched beyond those that came with it. */
  isUnfolded?: boolean
}

const NESTED_AT_FIRST = 2

export const isShowMore = ({ count_comments, reply_list, isUnfolded }: ReplyBranch) =>
  count_comments > NESTED_AT_FIRST && reply_list.length > 0 && !isUnfolded

/** The replies under an answer: page by page for a member, one portion without the nested ones for a visitor */
export function useAnswerReplies(detail: () => Pick<AnswerDetail, 'answer' | 'blackList'>) {
  const { answer_id } = detail().answer
  const replySortType = ref<number>(replySort.newest)
  /** How many there are, where a visitor isn't given all of them; else 0 */
  const withheldTotal = ref(0)
  const list = usePagedList({
    forEverybody: true,
    load: (anchor) => (isVisitor() ? loadPortion() : load(anchor)),
    // Not the bare id, by which a deleted reply would leave: the server decides whether it keeps its place.
    idOf: ({ id }) => `of ${answer_id}: ${id}`,
    auto: false,
  })

  type Page = Promise<ListPage<ReplyBranch> | undefined>

  const removeBlackListReply = (replies: ReplyBranch[]) =>
    replies.filter(({ uid }) => !detail().blackList.includes(uid))

  async function loadPortion(): Page {
    const maxLength = await getParamValue(ParamEnum.COMMENT_REPLY_MAX_LENGTH)
    const body = await postGetAnswerReply(answer_id, '', replySortType.value, '', maxLength)
    if (!body) return
    withheldTotal.value = body.total_num > maxLength ? body.total_num : 0
    return { items: removeBlackListReply(body.list).map((reply) => ({ ...reply, reply_list: [] })), ended: true }
  }

  async function load(anchor: string): Page {
    const body = await postGetAnswerReply(answer_id, anchor, replySortType.value)
    if (!body) return
    withheldTotal.value = 0
    const items = await Promise.all(removeBlackListReply(body.list).map(keepUnfolded))
    const ended = body.anchor === '0' || !body.list.length
    // A blocked author may have filled the whole page.
    return items.length || ended ? { items, anchor: body.anchor, ended } : load(body.anchor)
  }

  function changeSortType(type: number) {
    if (type === replySortType.value) return
    replySortType.value = type
    void list.replace()
  }

  async function unfold(reply: ReplyBranch) {
    const body = await postGetAnswerReply(answer_id, '', replySort.newest, reply.id)
    if (body) Object.assign(reply, { reply_list: body.list, isUnfolded: true })
  }

  /** What is loaded anew brings the first replies of each branch alone. */
  async function keepUnfolded(reply: ReplyBranch) {
    if (list.items.some(({ id, isUnfolded }) => id === reply.id && isUnfolded)) await unfold(reply)
    return reply
  }

  /** The list is loaded again, since the server decides whether a deleted reply keeps its place. */
  const deleteReply = oneAtATime(async ({ id }: AnswerReplyInfo) => {
    if (!(await submitDeletion('cmdDeleteAnswerReply', { reply_id: id }))) return
    detail().answer.replys--
    commitTemporaryConfig('deletDiary', { isRefresh: true, index: 0, isComment: 1 })
    await list.refresh()
  })

  function block({ uid }: AnswerReplyInfo) {
    if (uid) detail().blackList.push(uid)
    list.items = removeBlackListReply(list.items)
  }

  return reactive({
    list,
    replySortType,
    withheldTotal,
    changeSortType,
    showMoreReply: oneAtATime(unfold),
    deleteReply,
    block,
  })
}

export type AnswerReplies = ReturnType<typeof useAnswerReplies>
