import { ref, watchEffect } from 'vue'
import { EasyShare, type ShareData, type ShareItem, setupShareData } from '@/core/share/share'
import { getH5PageFullUrl } from '@/core/share/shareLinks'
import { usePage } from '@/kit/pages'

type Wording = Pick<ShareData, 'title' | 'desc'>

/**
 * Shares a screen through the platform's menu and through a CommonOperate. `describe` is asked again when what it reads
 * before its first wait changes, and answers nothing while there is nothing to share; `reword` gives the sheet's
 * channels other texts than the menu.
 */
export function useScreenShare(
  describe: () => Promise<ShareData | undefined>,
  reword?: (item: ShareItem) => Promise<Wording>,
) {
  const { active } = usePage()

  watchEffect(async () => {
    if (!active.value) return
    const data = await describe()
    if (data && active.value) setupShareData(data)
  })

  async function onShare(item: ShareItem) {
    const data = await describe()
    if (!data) return
    const { title, desc, imageUrl, path } = { ...data, ...(await reword?.(item)) }
    EasyShare({ type: item.type }, title, desc, imageUrl, getH5PageFullUrl(path))
  }

  return { isSharing: ref(false), onShare }
}
