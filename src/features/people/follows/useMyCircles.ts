import { computed, ref } from 'vue'
import { requestBody, submit } from '@/core/client/requests'
import { focusCircle } from '@/core/content/people/follows'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { showModal } from '@/kit/overlays'
import { back, onShow } from '@/kit/pages'

async function getMainList() {
  const body = await requestBody('cmdQueryMyCircle', {})
  return body?.circle_list
    .sort((one, other) => one.index - other.index)
    .map(({ _id, circle_id, name, inco }) => ({ id: _id, circle_id, name, url: getUpImageFullUrl(inco) }))
}

/** The viewer's circles, to be put in order and left. With `isHasEdit` the page is there for that alone. */
export function useMyCircles(isHasEdit: boolean) {
  const circles = useRecord(getMainList)
  const isEditing = ref(isHasEdit)

  // A circle's own page, which the grid opens, can leave it too.
  onShow(() => {
    if (circles.value && !isEditing.value) void circles.refresh()
  })

  /** Of the title bar's button. Circles that haven't come can't be saved. */
  const rightText = computed(() => {
    if (circles.value) return isEditing.value ? '完成' : '编辑'
  })

  const saveOrder = oneAtATime(async () => {
    const circle_id_list = circles.value?.map(({ id }) => id)
    if (!circle_id_list || !(await submit('cmdSetMyCircleIndex', { circle_id_list }))) return
    isEditing.value = false
    if (isHasEdit) void back()
  })

  async function editOrSave() {
    if (isEditing.value) await saveOrder()
    else isEditing.value = true
  }

  const leave = oneAtATime(async (circleId: string) => {
    if ((await focusCircle(circleId, 0)) === 0)
      circles.value = circles.value?.filter(({ circle_id }) => circle_id !== circleId)
  })

  function askToLeave(circleId: string) {
    showModal({ title: '提示', content: '确认不再关注该圈子', success: ({ confirm }) => confirm && leave(circleId) })
  }

  return { circles, isEditing, rightText, editOrSave, askToLeave }
}
