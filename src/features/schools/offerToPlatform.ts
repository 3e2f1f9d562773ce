import { watchEffect } from 'vue'
import { setupShareData } from '@/core/share/share'
import { getImageRoute } from '@/core/tables/dataMgr'
import { usePromised } from '@/core/use/usePromised'
import { usePage } from '@/kit/pages'

/** Offers a screen that has no share sheet of its own to the platform's share menu, whenever it shows. */
export function offerToPlatform(path: string, title: () => string) {
  const { active } = usePage()
  const shareBgImg = usePromised(getImageRoute('share_common'), '')
  watchEffect(() => active.value && setupShareData({ path, title: title(), desc: '', imageUrl: shareBgImg.value }))
}
