import { ref, watchEffect } from 'vue'
import { getH5PageFullUrl } from '@/core/server/config'
import { EasyShare, type ShareData, type ShareItem, setupShareData } from '@/core/share/share'
import { getShortUrl } from '@/core/share/shareLinks'
import { usePage } from '@/kit/pages'

type Channel = Pick<ShareItem, 'type'>
type Wording = Partial<Pick<ShareData, 'title' | 'desc'>> | undefined

/**
 * Shares a screen through the platform's menu and through a share sheet. `describe` is asked again when what it reads
 * before its first wait changes, and answers nothing while there is nothing to share; `reword` gives a channel of the
 * sheet other texts than the menu. A link is copied in its short form if the screen has asked for one.
 */
export function useScreenShare(
  describe: () => Promise<ShareData | undefined> | undefined,
  reword?: (channel: Channel, data: ShareData) => Wording | Promise<Wording>,
) {
  const { active } = usePage()

  watchEffect(async (onCleanup) => {
    if (!active.value) return
    let isOutdated = false
    onCleanup(() => {
      isOutdated = true
    })
    const data = await describe()
    if (data && !isOutdated) setupShareData(data)
  })

  async function onShare({ type }: Channel) {
    const data = await describe()
    if (!data) return
    const { title, desc, imageUrl, path } = { ...data, ...(await reword?.({ type }, data)) }
    const url = getH5PageFullUrl(path)
    await EasyShare({ type, short_url: getShortUrl(url) }, title, desc, imageUrl, url)
  }

  return { isSharing: ref(false), onShare }
}
