import { checkRsp, command, sendRequest } from '@/core/client'
import { type ListPage, usePagedList } from '@/core/pagedList'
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

  /** The server doesn't count pages: after the end of the list it may have more, or the same again. */
  async function load(_: string, page: number): Promise<ListPage<CircleInfo> | null> {
    const isWhole = Array.isArray(source)
    const found = Array.isArray(source) ? source : await select(source)
    if (!found) return null
    const known = [...chosenIds, ...(page > 1 ? circles.items.map(({ _id }) => _id) : [])]
    const items = found.filter(({ _id }) => !known.includes(_id))
    return { items, ended: isWhole || !items.length }
  }

  function show(next: CircleInfo[] | Query) {
    source = next
    void circles.restart()
  }

  return { circles, show }
}

async function select({ class_type = [], dist_id = [], search_key = '' }: Query) {
  const query = { class_type, dist_id, search_key }
  const { data } = await sendRequest<{ circle_list?: CircleInfo[] }>(command.cmdSelectCircle, query)
  return checkRsp(data) ? (data.body.circle_list ?? []) : null
}
