/*
 * Weighs the user's experience against what the role of distributor demands, and carries the
 * signing of the agreement. Loading decides whether the agreement is put up. Signing takes it down
 * while the command is under way and puts it back after a failure, unless the user is barred.
 * Refusing sends nothing and only sets the two flags.
 */
import { ref } from 'vue'
import { sendOnce } from '@/core/client/once'
import { checkRsp, errorCode, ignoreNoAnswer, requestBody, tellRefusal } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import { replace } from '@/kit/pages'
import { BARRED } from '../distributorClient'

/** The user's way to becoming a distributor. With enough experience the agreement is put before them. */
export function useCandidate() {
  const isAskedToSign = ref(false)
  const hasRefused = ref(false)

  const candidate = useRecord(loadCandidate, { isForm: true })

  async function loadCandidate() {
    const body = await requestBody('commonUserDistributorCenter', {})
    if (!body) return
    isAskedToSign.value = body.cur_exp >= body.dis_exp
    // Capped for display: 130 against a dis_exp of 100 is handed out as 100.
    return { ...body, cur_exp: Math.min(body.cur_exp, body.dis_exp) }
  }

  const sign = oneAtATime(async () => {
    isAskedToSign.value = false
    const once = { codes: [errorCode.ERR_DISTRIBUTOR_SIGN_ALREADY], always: true }
    const reply = await sendOnce('cmdSignAgreement', { level: 0 }, once).catch(ignoreNoAnswer)
    if (checkRsp(reply)) return replace('/mine/distributor/distributor')
    if (reply?.retcode === errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN) return toast({ title: BARRED })
    if (reply) await tellRefusal(reply.retcode, '签署失败，请重试')
    // Reached without an answer too, so the user can try again.
    isAskedToSign.value = true
  })

  function refuse() {
    isAskedToSign.value = false
    hasRefused.value = true
  }

  return { candidate, isAskedToSign, hasRefused, sign, refuse }
}
