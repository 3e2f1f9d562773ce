import { sendChange } from '@/core/client/requests'
import { back } from '@/kit/pages'

/** A back arrow that tells the server that the new marks were seen. It doesn't wait for it, and leaves only once. */
export function backWithReport(report: 'cmdPromptDistributorShare' | 'cmdPromptDistributorPromotion') {
  let hasLeft = false
  return () => {
    if (hasLeft) return
    hasLeft = true
    sendChange(report, {})
    void back()
  }
}
