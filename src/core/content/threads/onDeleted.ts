import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { onShow } from '@/kit/pages'

/**
 * Tells a page, each time it shows, the id of the content that the user deleted last. The id stays for the pages further
 * down the stack, so `remove` also gets ids that its lists don't hold, or hold no longer.
 */
export function onDeleted(remove: (id: string) => void) {
  onShow(() => {
    const deleted = getTemporaryConfig('deletAnswers')
    if (!deleted?.id) return
    if (deleted.isRefresh) commitTemporaryConfig('deletAnswers', { ...deleted, isRefresh: false })
    remove(deleted.id)
  })
}
