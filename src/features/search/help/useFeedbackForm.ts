/*
 * Holds the state of the feedback form and takes it to the server. Text, contact and pictures go
 * to `keepTyped` together. `addPictures` uploads what was chosen before it joins the form, so
 * `send` passes on finished addresses only. `send` turns a blank text away, and `post` leaves the
 * page once the feedback is in.
 */
import { reactive, ref, shallowRef } from 'vue'
import { uploadPictures } from '@/components/pictures/uploadPictures'
import { submitOrFail } from '@/core/client/requests'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { sensitiveWords } from '@/core/tables/texts'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { usePromised } from '@/core/use/usePromised'
import { toast } from '@/kit/overlays'
import { back, push } from '@/kit/pages'
import { chooseImages } from '@/kit/phone/media'

export function useFeedbackForm() {
  const content = ref('')
  const contract = ref('')
  /** In the order on the screen; `label` is the full address. */
  const pictures = shallowRef<{ label: string }[]>([])
  keepTyped('feedback', reactive({ content, contract, pictures }))
  const mostPictures = usePromised(getParamValue(ParamEnum.FEEDBACK_MAX_PICTURES), 0)

  const upload = oneAtATime(
    async (files: string[]) => {
      const paths = await uploadPictures(files, false)
      // It takes a new array, because a shallowRef doesn't notice a push into the old one.
      pictures.value = [...pictures.value, ...paths.map((path) => ({ label: getUpImageFullUrl(path) }))]
    },
    { title: '上传图片中' },
  )

  async function addPictures() {
    // Pictures already in the form count against the limit: with a limit of 9 and 4 there, 5 can
    // be chosen.
    const files = await chooseImages({ count: mostPictures.value - pictures.value.length, source: 'album' })
    if (files.length) await upload(files)
  }

  const outcomeOf = useOutcomeWarning({
    title: '反馈可能已提交',
    advice: '请先查看我的反馈，避免重复提交。',
    confirmText: '查看反馈',
    open: () => push('/mine/help-feedback/my_feedback'),
  })

  const post = oneAtATime(async () => {
    const feedback = {
      content: content.value,
      contract: contract.value,
      picture: pictures.value.map(({ label }) => label),
    }
    // Without a success the user stays on the form, with the input still in it.
    if (!(await outcomeOf(submitOrFail('postFeedback', feedback, await sensitiveWords())))) return
    // The toast waits for the way back, so it shows on the page the user returns to.
    await back()
    toast({ title: '反馈成功', duration: 2000 })
  })

  // The trim only tests for a blank text; `post` sends the content as typed, outer spaces
  // included.
  const send = () => (content.value.trim() ? post() : toast({ title: '内容不能为空', duration: 2000 }))

  return { content, contract, pictures, mostPictures, addPictures, send }
}
