import type { Relations } from '@/core/content/people/records'
import { getMyRelations } from '@/core/content/people/social'
import { onShow } from '@/kit/pages'

/** Tells a list with rows, at each return to its page, what the viewer follows by now; an empty record after a failure. */
export function onRelations(list: { items: unknown[] }, update: (relations: Partial<Relations>) => void) {
  onShow(async () => {
    if (list.items.length) update(await getMyRelations())
  })
}
