import { computed } from 'vue'
import { requestBody } from '@/core/client/requests'
import { setMyFollowedUser } from '@/core/content/people/follows'
import { addRelations, getMyRelations, removeRelations } from '@/core/content/people/social'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { onShow } from '@/kit/pages'
import { useNoticeBox } from '../useNoticeBox'

export function useFans() {
  /** The uids of those whom the user follows */
  const followed = useRecord(async () => (await getMyRelations()).focus_list, { auto: false })

  const { list, isNew } = useNoticeBox(
    (anchor) => {
      if (!anchor) void followed.refresh()
      return requestBody('getNotifyFocus', { anchor })
    },
    ({ focus_list }) => focus_list,
  )

  onShow(() => {
    if (list.items.length) void followed.refresh()
  })

  const newFans = computed(() => list.items.filter(({ timestamp }) => isNew(timestamp)).length)

  const concern = oneAtATime(
    async (uid: string) => {
      const state = await setMyFollowedUser(uid, followed.value?.includes(uid) ? 0 : 1)
      if (state === 1) addRelations(followed.value ?? [], uid)
      else if (state === 0) removeRelations(followed.value ?? [], uid)
    },
    { isQuiet: true },
  )

  return { list, isNew, newFans, followed, concern }
}
