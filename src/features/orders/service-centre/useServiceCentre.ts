/*
 * Keeps two paged lists that are filled from the same command, and a poll that lifts buyers with
 * unread messages to the top of the inbox. Each reply passes through one shared bodyOf, so a user
 * without the right is told and sent back once, however many requests fail. Blocking changes the
 * rows on screen after the server has agreed.
 */
import { ref } from 'vue'
import { requestReply, sendRequest, tellRefusal } from '@/core/client/requests'
import type { Flag } from '@/core/server/contract'
import { type PagedList, usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import { usePoll } from '@/core/use/timers/usePoll'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import type { ShopBlockedBuyer, ShopConversation } from './commands'
import { lacksRight, useStaffRight } from './staffRight'

const POLL_PERIOD = 1000

export const TABS = [
  { index: 0, name: '消息' },
  { index: 1, name: '黑名单' },
]

const without = (rows: ShopConversation[], others: ShopConversation[]) =>
  rows.filter((row) => !others.some(({ uid }) => uid === row.uid))

/** The staff's inbox with one row a buyer, and the buyers whom they have blocked. */
export function useServiceCentre() {
  const bodyOf = useStaffRight()
  const curIndex = ref(0)

  const fetchInbox = async (anchor: string, skip_readed: Flag = 0) =>
    bodyOf(await requestReply('appShopMessageList', { anchor, skip_readed }))

  const conversations: PagedList<ShopConversation> = usePagedList({
    isForm: true, // a visitor who stands in for her would be sent away
    async load(anchor) {
      const page = await fetchInbox(anchor)
      if (!page) return
      // The poll may have lifted a buyer from a later page into the list already. Dropping such
      // rows here keeps one row a buyer.
      const items = anchor ? without(page.message_list, conversations.items) : page.message_list
      // The end is judged by the page as it came, because the filter can leave no items although
      // more pages follow.
      return { items, anchor: page.anchor, ended: !page.message_list.length || page.anchor === '0' }
    },
  })

  const blocked = usePagedList({
    auto: false,
    async load(anchor) {
      const page = await fetchInbox(anchor)
      return page && { items: page.black_list, anchor: page.anchor }
    },
  })

  usePoll(POLL_PERIOD, async () => {
    const unread = (await fetchInbox('', 1))?.message_list
    if (!unread) return
    // Fresh rows replace the old ones of the same buyers: with A, B, C on screen and C unread, the
    // list becomes C, A, B.
    conversations.items = [...unread, ...without(conversations.items, unread)]
    return unread.length ? 'pause' : 'again'
  })

  function openTab({ index }: { index: number }) {
    curIndex.value = index
    return (index ? blocked : conversations).restart()
  }

  function gotoCustomer(row: ShopConversation) {
    row.unread_count = 0
    void push('/mall-sub-pack/customer-service/service-master', { admin: 'true', curUid: row.uid })
  }

  const setBlocked = oneAtATime(async (uid: string, is_black: Flag) => {
    const reply = await sendRequest('appShopBlackList', { uid, is_black })
    // For a missing right bodyOf does the telling, so the refusal below is told for other codes
    // only.
    const isDone = Boolean(bodyOf(reply))
    if (isDone) toast({ title: is_black ? '屏蔽成功' : '解除成功' })
    else if (!lacksRight(reply)) await tellRefusal(reply.retcode)
    return isDone
  })

  async function block(row: ShopConversation) {
    if (await setBlocked(row.uid, 1)) conversations.items = without(conversations.items, [row])
  }

  // The row stays in the list with its flag turned, so the same button can undo the step.
  async function toggleBlock(row: ShopBlockedBuyer) {
    const state = row.is_black ? 0 : 1
    if (await setBlocked(row.uid, state)) row.is_black = state
  }

  return { curIndex, conversations, blocked, openTab, gotoCustomer, block, toggleBlock }
}
