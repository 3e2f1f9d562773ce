/*
 * Lists the buyers' comments of one goods with the user's own likes, and sends new likes. load
 * joins each page with the user's relations; a later like goes into the shared marks and leaves
 * the loaded items as they are.
 */
import { ref } from 'vue'
import { requestBody, submit } from '@/core/client/requests'
import { setMark } from '@/core/content/people/marks'
import { getMyRelations } from '@/core/content/people/social'
import { onUser } from '@/core/session/currentUser'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import type { GoodsComment } from './commands'

export interface ShownComment extends GoodsComment {
  is_like: boolean
}

const PAGE_SIZE = 10

/** The buyers' comments of a goods, drawn by GoodsComments. They load at once, since their tab needs at least one. */
export function useGoodsComments(goodsId: string) {
  const total = ref(0)

  const list = usePagedList<ShownComment>({
    forEverybody: true,
    auto: false,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const page = await requestBody('shopCommentList', { item_id: goodsId, page_size: PAGE_SIZE, anchor })
      if (!page) return
      const { like_list = [] } = await getMyRelations()
      total.value = page.total_num
      const items = page.list.map((comment) => ({ ...comment, is_like: like_list.includes(comment.id) }))
      return { items, anchor: page.anchor }
    },
  })
  // With auto off, the loading hangs on this subscription, and the likes are looked up again for
  // another user.
  onUser(list.refresh)

  /** The like shows once the server has taken it. */
  const likeComment = oneAtATime(
    async (id: string, is_like: boolean) => {
      // A visitor is sent to the login, and no request goes out.
      if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
      if (await submit('shopCommentLike', { id, is_like })) setMark('like', id, is_like)
    },
    { isQuiet: true },
  )

  return {
    list,
    likeComment,
    // A getter keeps total reactive without .value; destructuring it would freeze the number.
    get total() {
      return total.value
    },
  }
}

export type GoodsCommentList = ReturnType<typeof useGoodsComments>
