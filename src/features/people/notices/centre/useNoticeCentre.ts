/*
 * Keeps the latest standing of each kind of notice and derives the tiles and rows of the notice
 * centre from it. A refresh merges the reply into a copy of the former map, which both computed
 * lists read by eNewsType. The tiles are there whatever the reply holds, whereas a row appears
 * once its kind has had a notice. `onOpenNotify` leads to the box of a kind, except for the shop
 * chat, which has a page of its own.
 */
import { computed } from 'vue'
import { cornerMarkType } from '@/components/marks/enums'
import { requestBody, requestReply } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type LoadedRecord, useRecord } from '@/core/use/useRecord'
import { eNewsType } from '@/core/user/enums'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { previewOf } from './previews'

// biome-ignore format: a table
const TILES = [
  { type: eNewsType.newFans, name: '新的粉丝', icon: 'me-on', color: 'var(--leaf)', none: '您还没有粉丝哦' },
  { type: eNewsType.newReply, name: '新的回复', icon: 'circles-on', color: 'var(--sky)', none: '您还没有收到新的回复哦' },
  { type: eNewsType.newLikes, name: '被点赞', icon: 'like-on', color: 'var(--rose)', none: '您还没有收到过点赞哦', isCounted: true },
  { type: eNewsType.collection, name: '被收藏', icon: 'collect-on', color: 'var(--sun)', none: '还没有人收藏您的内容哦', isCounted: true },
]

/**
 * The fixed part of a row; `rows` joins it with the `Standing` of the same kind.
 */
export interface Row {
  type: number
  title: string
  icon: string
  color: string
  /** How it tells of unread notices */
  marks: ('count' | 'new')[]
}

/** Rows with as many unread notices keep this order. */
const ROWS: Row[] = [
  { type: eNewsType.systemNotice, title: '系统', icon: 'bell-on', color: 'var(--sky)', marks: ['count'] },
  { type: eNewsType.shopChat, title: '客服', icon: 'service', color: 'var(--leaf)', marks: ['count'] },
  { type: eNewsType.order, title: '订单', icon: 'mall-on', color: 'var(--rose)', marks: ['count'] },
  { type: eNewsType.inviteAnswer, title: '邀请回答', icon: 'write-post', color: 'var(--leaf)', marks: ['new'] },
  {
    type: eNewsType.newAnswer,
    title: '我的提问',
    icon: 'write-question',
    color: 'var(--sky)',
    marks: ['count', 'new'],
  },
  { type: eNewsType.earnings, title: '我的收益', icon: 'earn', color: 'var(--sun)', marks: ['count'] },
  { type: eNewsType.distribution, title: '分销中心', icon: 'affiliate', color: 'var(--rose)', marks: ['count'] },
]

export interface Standing {
  /** Unread */
  num: number
  /**
   * Undefined for a kind no reply has named yet, which the tiles tell apart from 0.
   */
  total: number
  preview: string
  /**
   * Once true it is carried from map to map, so a row doesn't vanish when a later reply has no
   * list for its kind.
   */
  hadNotice: boolean
}

export function useNoticeCentre() {
  /** By eNewsType. A kind that a reply leaves out stays as it was, and a row that was shown stays. */
  const centre: LoadedRecord<Map<number, Standing>> = useRecord(
    async () => {
      const body = await requestBody('getNotify', { anchor: '' })
      if (!body) return
      // A copy, so that kinds the reply omits carry over while the map on screen stays whole until
      // all the previews have been awaited.
      const kinds = new Map(centre.value)
      for (const { type, num, total, list } of body.notify_list ?? []) {
        const hadNotice = Boolean(list?.length || kinds.get(type)?.hadNotice)
        // `num`, `total` and the preview are replaced outright, so a reply without a list turns
        // the preview into the words for no notice.
        kinds.set(type, { num, total, hadNotice, preview: await previewOf(type, list?.[0]) })
      }
      return kinds
    },
    { everyShow: true },
  )

  const tiles = computed(() =>
    TILES.map(({ type, none, isCounted, ...tile }) => {
      const { num = 0, total } = centre.value?.get(type) ?? {}
      const mark = { type: isCounted ? cornerMarkType.redDot : cornerMarkType.new, num }
      return {
        ...tile,
        mark: num ? mark : undefined,
        // Strictly 0: before the first reply, or for a kind left out of it, the total is undefined
        // and the box opens.
        open: () => (total === 0 ? toast({ title: none }) : openBox(type)),
      }
    }),
  )

  // `flatMap` makes a new array, so sorting leaves `ROWS` untouched. The sort is stable: with 0, 1
  // and 0 unread for orders, invitations and earnings, invitations come first, then orders, then
  // earnings.
  const rows = computed(() =>
    ROWS.flatMap((row) => {
      const standing = centre.value?.get(row.type)
      return standing?.hadNotice ? { ...row, ...standing } : []
    }).sort((one, other) => other.num - one.num),
  )

  return { centre, tiles, rows }
}

const openBox = (tabType: number) => push('/mine/news-notify/news_box', { tabType })

const openChat = oneAtATime(async () => {
  // Awaited so that the messages are marked as read before the chat opens; the reply itself isn't
  // used.
  await requestReply('getNotifyShopchat', { anchor: '' })
  void push('/mall-sub-pack/customer-service/customer-service')
})

export const onOpenNotify = (kind: number) => (kind === eNewsType.shopChat ? openChat() : openBox(kind))
