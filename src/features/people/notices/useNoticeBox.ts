import { ref } from 'vue'
import { USER_AUTH } from '@/core/session/userAuth'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import type { NoticeListReply } from './commands'

/** The notices of one kind. `rowsOf` makes the rows of a page, and may leave notices out. */
export function useNoticeBox<Body extends NoticeListReply, Row>(
  ask: (anchor: string) => Promise<Body | undefined>,
  rowsOf: (body: Body) => Row[] | Promise<Row[]>,
) {
  /** When the box was opened before */
  const lastTime = ref(0)

  async function load(from: string): Promise<ListPage<Row> | undefined> {
    const body = await ask(from)
    if (!body) return
    const items = await rowsOf(body)
    const { anchor, last_time = 0 } = body
    const ended = !anchor || anchor === '0' || anchor === from
    if (!items.length && !ended) return load(anchor)
    lastTime.value = last_time
    return { items, anchor, ended }
  }

  const list = usePagedList<Row>({ load, needs: USER_AUTH.REGISTED })

  return {
    list,
    isNew: (time: number) => time > lastTime.value,
  }
}
