/*
 * Prepares the card of an invitation and shares it. `prepare` fills the one `card` with the
 * server's texts and picture, and its promise is kept in `prepared`, which both the page's own
 * sharing and `share` rely on. `renew` puts a new promise there, so later shares wait for the
 * fresh texts.
 */
import { shallowRef } from 'vue'
import { requestBody } from '@/core/client/requests'
import { getUserInfos } from '@/core/content/people/social'
import { getH5PageFullUrl } from '@/core/server/config'
import { whenQuiet } from '@/core/server/line'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { userInfo } from '@/core/session/userInfo'
import { EasyShare, type ShareItem } from '@/core/share/share'
import { getShortUrl, reqShortUrl } from '@/core/share/shareLinks'
import { getImageRoute } from '@/core/tables/dataMgr'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type ePosterType, getSharePath, useScreenShare } from '@/features/sharing'

/** The user's invitation to become a distributor: the ordinary one, or that of the campaign. */
export function useInvitation(type: typeof ePosterType.distributor | typeof ePosterType.temporary) {
  // Outlives a single load: a title or description that a later answer lacks keeps its earlier
  // value.
  const card = { title: '', desc: '', imageUrl: '' }
  const webAddress = () => getH5PageFullUrl(getSharePath({ type }))

  async function prepare() {
    const [inviter] = await getUserInfos([userInfo.getUid ?? ''])
    const params = await requestBody('shopGetParam', { id_list: ['share_title', 'share_content', 'share_pic'] })
    // The last entry with this name and a value that isn't empty wins, so an empty value counts as
    // none.
    const param = (name: string) => params?.list.findLast(({ id, value }) => id === name && value)?.value
    const picture = param('share_pic')
    card.imageUrl = picture ? getUpImageFullUrl(picture) : await getImageRoute('invite')
    // The function keeps a `$` in a name literal, and just the first placeholder is replaced:
    // without a name, '{1}邀请您{1}' becomes '邀请您{1}'.
    card.title = param('share_title')?.replace('{1}', () => inviter?.name ?? '') ?? card.title
    card.desc = param('share_content') ?? card.desc
    // Asked for ahead of a share and not awaited, so a slow short link doesn't hold the card up.
    void reqShortUrl(webAddress())
    return { path: getSharePath({ type }), ...card }
  }

  const prepared = shallowRef(whenQuiet().then(prepare))
  useScreenShare(() => prepared.value)

  return {
    /** Asks for the texts again: they, or the user, may have changed. */
    renew() {
      prepared.value = prepare()
    },
    share: oneAtATime(async ({ type }: Pick<ShareItem, 'type'>) => {
      await prepared.value
      const url = webAddress()
      const target = { type, copy_url_with_title: true, short_url: getShortUrl(url) }
      void EasyShare(target, card.title, card.desc, card.imageUrl, url)
    }),
  }
}
