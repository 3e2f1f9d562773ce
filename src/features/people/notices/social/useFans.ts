import { computed, ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { getMyRelations } from '@/core/content/people/social'
import { useNoticeBox } from '../useNoticeBox'

export function useFans() {
  /** Whether it is known whom the user follows */
  const isKnown = ref(false)
  async function readFollows() {
    if ((await getMyRelations()).focus_list) isKnown.value = true
  }

  const { list, isNew } = useNoticeBox(
    (anchor) => {
      if (!anchor) void readFollows()
      return requestBody('getNotifyFocus', { anchor })
    },
    ({ focus_list }) => focus_list,
  )
  const newFans = computed(() => list.items.filter(({ timestamp }) => isNew(timestamp)).length)

  return { list, isNew, newFans, isKnown }
}
