/*
 * Loads the catalogue of a subject and, beside it, the apps that meet the current conditions. The
 * catalogue comes first: its start conditions set off the first load of apps, and later choices go
 * through `filterBy`.
 */
import { usePagedList } from '@/core/use/lists/usePagedList'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { filterApp, getSubjectClassList } from '../subjectClient'
import { type Conditions, catalogueOf, queryOf } from './conditions'

const PAGE_SIZE = 10

/** What a subject's apps can be narrowed by, and the apps that meet the user's conditions. */
export function useCatalogue(subjectId: string) {
  // Not reactive, so a change takes effect through the restart in `filterBy`.
  let conditions: Conditions | undefined

  const apps = usePagedList({
    forEverybody: true,
    auto: false,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      // The anchor comes last to replace the empty one in the query. Without conditions nothing is
      // requested.
      const body = conditions && (await filterApp({ ...queryOf(conditions), anchor }))
      return body && { items: body.list, anchor: body.anchor }
    },
  })

  function filterBy(chosen: Conditions) {
    conditions = chosen
    void apps.restart()
  }

  const catalogue = useRecord(async () => {
    const classes = await getSubjectClassList()
    if (!classes) return
    const found = catalogueOf(classes, subjectId)
    // When the catalogue is loaded again, conditions already set are kept.
    if (found && !conditions) filterBy(found.start)
    // An unknown subject is reported as missing, which differs from the bare return above for an
    // absent answer.
    return found ?? MISSING
  })

  return { catalogue, apps, filterBy }
}
