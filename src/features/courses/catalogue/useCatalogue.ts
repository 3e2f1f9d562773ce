import { usePagedList } from '@/core/use/lists/usePagedList'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { filterApp, getSubjectClassList } from '../subjectClient'
import { type Conditions, catalogueOf, queryOf } from './conditions'

const PAGE_SIZE = 10

/** What a subject's apps can be narrowed by, and the apps that meet the user's conditions. */
export function useCatalogue(subjectId: string) {
  let conditions: Conditions | undefined

  const apps = usePagedList({
    auto: false,
    pageSize: PAGE_SIZE,
    async load(anchor, page) {
      const body = conditions && (await filterApp({ ...queryOf(conditions), anchor }))
      if (body) return { items: body.list, anchor: body.anchor }
      // A refused first page counts as one that found nothing.
      if (page === 1) return { items: [] }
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
    if (found && !conditions) filterBy(found.start)
    return found ?? MISSING
  })

  return { catalogue, apps, filterBy }
}
