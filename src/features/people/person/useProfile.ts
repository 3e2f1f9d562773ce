import { computed, ref } from 'vue'
import { requestRecord } from '@/core/client/requests'
import { setMyFollowedUser } from '@/core/content/people/follows'
import { isMarked, isMarkKnown } from '@/core/content/people/marks'
import { getMyRelations } from '@/core/content/people/social'
import { getNumberType } from '@/core/format/numbers'
import { getUpImageFullUrl } from '@/core/server/pictures'
import type { PublicProfile } from '@/core/session/records'
import { userInfo } from '@/core/session/userInfo'
import type { ShareData } from '@/core/share/share'
import { getTextById } from '@/core/tables/dataMgr'
import { useRecord } from '@/core/use/useRecord'
import { decode } from '@/kit/pages/address'

/** The profile of a user, or without a uid one's own, and whether one follows them. Both are read anew at each show. */
export function useProfile(uid = '') {
  const authorId = computed(() => decode(uid) || (userInfo.getUid ?? ''))
  const isSelf = computed(() => !uid || authorId.value === userInfo.getUid)
  const isFollowed = computed(() => isMarked('user', authorId.value))
  const hasAsked = ref(false)
  /** False while the server may still say that one follows them */
  const isFollowKnown = computed(() => hasAsked.value || isMarkKnown('user', authorId.value))

  const profile = useRecord(
    async () => {
      const data = { author_id: authorId.value, is_prompt_reset: 1 } as const
      const request = requestRecord('myInfo', data)
      if (!isSelf.value) void request.then(readFollow) // what the page shows goes first
      return request
    },
    { everyShow: true },
  )

  async function readFollow() {
    await getMyRelations()
    hasAsked.value = true
  }

  /** The profile counts the fans. */
  async function concern() {
    if ((await setMyFollowedUser(authorId.value, isFollowed.value ? 0 : 1)) !== undefined) void profile.refresh()
  }

  return { authorId, isSelf, profile, isFollowed, isFollowKnown, concern }
}

export async function profileShareData({ uid, name, portrait, fans_num }: PublicProfile): Promise<ShareData> {
  return {
    path: `/mine/person?pageType=other&uid=${encodeURIComponent(uid)}&share=1`,
    title: `${name}的主页`,
    desc: await getTextById('focus_on', [name, String(getNumberType(fans_num))]),
    imageUrl: getUpImageFullUrl(portrait, 'icon'),
  }
}
