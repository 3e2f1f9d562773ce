import { ref } from 'vue'
import { errorCode, ignoreNoAnswer, requestBody, sendRequest } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import { replace } from '@/kit/pages'
import { BARRED } from '../distributorClient'

// The second comes when the answer to an earlier try was lost.
const SIGNED: number[] = [errorCode.OK, errorCode.ERR_DISTRIBUTOR_SIGN_ALREADY]

/** The user's way to becoming a distributor. With enough experience the agreement is put before them. */
export function useCandidate() {
  const isAskedToSign = ref(false)
  const hasRefused = ref(false)

  const candidate = useRecord(async () => {
    const body = await requestBody('commonUserDistributorCenter', {})
    if (!body) return
    isAskedToSign.value = body.cur_exp >= body.dis_exp
    return { ...body, cur_exp: Math.min(body.cur_exp, body.dis_exp) }
  })

  const sign = oneAtATime(async () => {
    isAskedToSign.value = false
    const reply = await sendRequest('cmdSignAgreement', { level: 0 }).catch(ignoreNoAnswer)
    if (reply && SIGNED.includes(reply.retcode)) return replace('/mine/distributor/distributor')
    if (reply?.retcode === errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN) return toast({ title: BARRED })
    toast({ title: '签署失败，请重试' })
    isAskedToSign.value = true
  })

  function refuse() {
    isAskedToSign.value = false
    hasRefused.value = true
  }

  return { candidate, isAskedToSign, hasRefused, sign, refuse }
}
