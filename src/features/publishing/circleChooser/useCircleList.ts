import { checkRsp, command, sendRequest } from '@/core/server/client'
import { type ListPage, usePagedList } from '@/core/use/usePagedList'
import type { CircleInfo } from './channels'

/** The subjects and the channel to search in, where not in all */
interface Query {
  class_type?: string[]
  dist_id?: string[]
  search_key?: string
}

/** Shows the circles that a query finds, or some that are known already, but none of those chosen before. */
export function useCircleList(chosenIds: string[]) {
  let source: CircleInfo[] | Query = []
  const circles = usePagedList({ load, auto: false })

  /** The server is asked the same for every page, and the list ends when it finds no other circles. */
  async function load(_: string, page: number): Promise<ListPage<CircleInfo> | null> {
    if (Array.isArray(source)) return { items: without(source, chosenIds), ended: true }
    const found = await select(source)
    if (!found) return null
    const shownIds = page > 1 ? circles.items.map(({ _id }) => _id) : []
    const items = without(found, [...chosenIds, ...shownIds])
    return { items, ended: !items.length }
  }

  function show(next: CircleInfo[] | Query) {
    source = next
    void circles.restart()
  }

  return { circles, show }
}

const without = (circles: CircleInfo[], ids: string[]) => circles.filter(({ _id }) => !ids.includes(_id))

async function select({ class_type = [], dist_id = [], search_key = '' }: Query) {
  const query = { class_type, dist_id, search_key }
  const { data } = await sendRequest<{ circle_list?: CircleInfo[] }>(command.cmdSelectCircle, query)
  return checkRsp(data) ? (data.body.circle_list ?? []) : null
}
