import { requestBody } from '@/core/client/requests'
import type { CircleInfo } from '@/core/content/records'
import { usePagedList } from '@/core/use/lists/usePagedList'

/** The subjects and the channel to search in, where not in all */
interface Query {
  class_type?: string[]
  dist_id?: string[]
  search_key?: string
}

/** Shows the circles that a query finds, or some that are known already, but none of those chosen before. */
export function useCircleList(chosenIds: string[]) {
  let source: CircleInfo[] | Query = []
  const circles = usePagedList({ load, forEverybody: true, auto: false })

  /** The server knows no pages here: its one answer holds all that it finds. */
  async function load() {
    const found = Array.isArray(source) ? source : await select(source)
    return found && { items: found.filter(({ _id }) => !chosenIds.includes(_id)), ended: true }
  }

  function show(next: CircleInfo[] | Query) {
    source = next
    return circles.restart()
  }

  return { circles, show }
}

async function select({ class_type = [], dist_id = [], search_key = '' }: Query) {
  const body = await requestBody('cmdSelectCircle', { class_type, dist_id, search_key })
  return body && (body.circle_list ?? [])
}
