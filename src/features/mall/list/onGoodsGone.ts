import { take } from '@/core/session/temporaryConfig'
import { onShow } from '@/kit/pages'

/** Runs when the user is back from a goods page that found its goods gone, so that the list can drop it. */
export function onGoodsGone(drop: (id: string) => void) {
  onShow(() => {
    const gone = take('deletProduct')
    if (gone) drop(gone.id)
  })
}
