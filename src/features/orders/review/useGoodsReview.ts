/*
 * Holds the form for one order line, sends it, and keeps the server's reply as proof that it was
 * accepted. That reply, in accepted, steers the rest: once it is set, submit sends nothing more,
 * the draft is no longer offered for keeping, and leaving needs no question. A refusal or a lost
 * answer leaves both the form and accepted as they were, so the buyer can try again.
 */
import { computed, reactive, shallowRef } from 'vue'
import { checkRsp, sendRequest } from '@/core/client/requests'
import type { BodyOf } from '@/core/server/contract'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { ask, toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { ALL_ORDERS } from '../records'
import { tellShopRefusal } from '../refusals'
import type { LineAddress } from './commands'

/** The review of one line of an order, from the first word to its reward. */
export function useGoodsReview(line: LineAddress) {
  const form = reactive<{ content: string; pic: string[] }>({ content: '', pic: [] })
  const accepted = shallowRef<BodyOf<'shopCommentAdd'>>()
  keepTyped('review', () => (accepted.value ? undefined : form))
  const isFilled = computed(() => form.content.trim() !== '' || form.pic.length > 0)

  const outcomeOf = useOutcomeWarning({
    title: '评价可能已提交',
    advice: '请先查看订单。',
    confirmText: '查看订单',
    open: () => push('/mine/order/order', { id: ALL_ORDERS }), // the list marks what is reviewed, an order's own page doesn't
  })

  const send = oneAtATime(async () => {
    const review = { ...line, content: form.content.trim(), pic: form.pic }
    const reply = await outcomeOf(sendRequest('shopCommentAdd', review))
    // Without a reply neither branch runs, as outcomeOf has already dealt with the unknown
    // outcome.
    if (checkRsp(reply)) accepted.value = reply.body
    else if (reply) await tellShopRefusal(reply.retcode)
  })

  async function submit() {
    if (!isFilled.value) toast({ title: '请填写评价内容或添加图片' })
    else if (!accepted.value) await send()
  }

  // The question comes last, so it's asked just for a filled form that hasn't been accepted.
  const mayLeave = async () => Boolean(accepted.value || !isFilled.value || (await ask('确认放弃评价？')))

  return { form, accepted, isFilled, submit, mayLeave }
}
