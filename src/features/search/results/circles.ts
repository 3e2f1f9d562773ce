import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { focusCircle } from '@/core/content/people/follows'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import { onShow } from '@/kit/pages'
import type { FoundCircle } from '../commands'
import { endsByText, PAGE_SIZE } from './requestFound'

export function useFoundCircles(search_key: string) {
  const recommendList = ref<FoundCircle[]>([])
  const list = usePagedList({
    auto: false,
    async load(anchor) {
      const body = await requestBody('cmdSearchCircle', { search_key, anchor, limit: PAGE_SIZE })
      if (!body) return
      if (!anchor) recommendList.value = body.recommend_list ?? []
      const items = body.circle_list
      return { items, anchor: body.anchor, ended: endsByText(items, body.anchor, PAGE_SIZE) }
    },
  })

  // The user may have followed or left a circle on its own page, or have signed in.
  onShow(async () => {
    const shown = [...list.items, ...recommendList.value]
    const mine = shown.length ? await requestBody('cmdQueryMyCircle', {}) : undefined
    if (!mine) return
    for (const circle of shown) circle.is_focus = Number(mine.circle_list.some((own) => own.circle_id === circle._id))
  })

  return { list, recommendList }
}

export const followCircle = oneAtATime(async (circle: FoundCircle) => {
  circle.is_focus = (await focusCircle(circle._id, circle.is_focus ? 0 : 1)) ?? circle.is_focus
})
