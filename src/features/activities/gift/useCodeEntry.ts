/*
 * Holds the typed gift code with the server's verdict on it, and redeems it. A change of `code`
 * resets the verdict, and a full length starts `check`, whose answer counts only for the text it
 * was asked about. `redeem` makes up for a missing verdict, sends the exchange only from 'valid'
 * and reports the outcome through `on`.
 */
import { ref, watch } from 'vue'
import { checkRsp, errorCode, ignoreNoAnswer, requestReply, sendRequest, tellRefusal } from '@/core/client/requests'
import { warnOfUnknownOutcome } from '@/core/client/unknownOutcome'
import { oneAtATime } from '@/core/use/oneAtATime'
import { toast } from '@/kit/overlays'
import { CODE_LENGTH } from './commands'

const INVALID = '兑换码无效，请重新输入'
const FAULTS: Partial<Record<number, string>> = {
  [errorCode.ERR_CONVERSION_PAST_OUT]: '兑换码已过期，请重新输入',
  [errorCode.ERR_CONVERSION_CODE_UNKNOWN]: INVALID,
  [errorCode.ERR_CONVERSION_CODE_USED]: INVALID,
}

/** A gift code that is checked as soon as it is complete. */
export function useCodeEntry(on: { redeemed(): void; over(): void }) {
  const code = ref('')
  const state = ref<'unchecked' | 'valid' | 'invalid'>('unchecked')
  const codeText = ref('')

  // Without a retcode, or with a refusal that FAULTS lacks, the state is 'unchecked', so that
  // `redeem` may ask again. A listed fault gives its text and 'invalid'.
  function judge(retcode?: number) {
    codeText.value = FAULTS[retcode ?? errorCode.OK] ?? ''
    state.value = retcode === errorCode.OK ? 'valid' : codeText.value ? 'invalid' : 'unchecked'
  }

  async function check() {
    const asked = code.value
    const reply = await requestReply('cmdGiftCodeVerify', { code: asked }).catch(ignoreNoAnswer)
    // The text may have changed during the request: a good answer for GIFT0001 must not make
    // GIFT0002 valid.
    if (asked === code.value) judge(reply?.retcode)
    return reply
  }

  function onType(typed: string) {
    judge()
    if (typed.length === CODE_LENGTH) void check()
  }
  watch(code, onType, { flush: 'sync' }) // or a quick tap would count for the former text

  const redeem = oneAtATime(async () => {
    // The check of a good code may have failed, or still be on its way.
    if (state.value === 'unchecked' && code.value.length === CODE_LENGTH) {
      const reply = await check()
      // The check gave no verdict on the present text, so the exchange isn't sent.
      if (state.value === 'unchecked') return reply && tellRefusal(reply.retcode)
    }
    if (state.value !== 'valid') return toast({ title: INVALID })

    const reply = await sendRequest('cmdGiftCodeExchange', { code: code.value }).catch(
      warnOfUnknownOutcome({ title: '兑换可能已成功', open: on.redeemed }),
    )
    // Without a reply the code may already be redeemed, so it gets no verdict here.
    if (!reply) return
    if (checkRsp(reply)) on.redeemed()
    else if (reply.retcode === errorCode.ERR_CONVERSION_OVER) on.over()
    else if (FAULTS[reply.retcode]) judge(reply.retcode)
    else await tellRefusal(reply.retcode)
  })

  return { code, state, codeText, redeem }
}
