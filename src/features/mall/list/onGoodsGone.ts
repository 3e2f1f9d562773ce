import { commitTemporaryConfig, getTemporaryConfig } from '@/core/user/userConfig'
import { onShow } from '@/kit/pages'

/** Runs when the user is back from a goods page that found its goods gone, so that the list can drop it. */
export function onGoodsGone(drop: (id: string) => void) {
  onShow(() => {
    const gone = getTemporaryConfig('deletProduct')
    if (!gone) return
    commitTemporaryConfig('deletProduct', null)
    drop(gone.id)
  })
}
