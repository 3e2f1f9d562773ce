import { getImageRoute } from '@/core/tables/dataMgr'
import { useScreenShare } from '@/features/sharing'

/** Offers a screen that has no share sheet of its own to the platform's share menu, with the app's common picture. */
export function offerToPlatform(path: string, title: () => string) {
  useScreenShare(async () => ({ path, title: title(), desc: '', imageUrl: await getImageRoute('share_common') }))
}
