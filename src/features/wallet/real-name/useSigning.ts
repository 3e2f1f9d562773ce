/*
 * Holds the state of the form and sends its two requests. `submit` leads from 'form' to 'check',
 * or straight to 'code' while the last code still fits what is typed. From 'check',
 * `confirmIdentity` requests a code, and `sign` sends in what the user has received. `lastCode`,
 * replaced after each successful request, decides both that shortcut and the wait before `resend`.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { sendOnce } from '@/core/client/once'
import { checkRsp, errorCode, ignoreNoAnswer, sendRequest, tellRefusal } from '@/core/client/requests'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useCountdownTo } from '@/core/use/timers/useCountdown'
import { ask, toast } from '@/kit/overlays'
import { push, replace } from '@/kit/pages'
import { NO_SUBMISSION_LEFT, type Warning } from '../components/warningTip'
import type { SigningFault } from './commands'

export const ID_NUMBER_LENGTH = 18
export const CODE_LENGTH = 6
const RESEND_SECONDS = 60
const CODE_LIFE_MS = 600_000

const ID_NUMBER_TAKEN =
  '您提交的身份证信息已被别的账号绑定，请先修改绑定手机号，然后再对新手机号的身份信息进行实名认证！'

const mismatch = (left: number): Warning => ({
  content: `认证信息提交失败，今日还可再提交${left}次\n\n您的手机号与身份证实名信息不匹配！请更换绑定手机号或重新提交实名信息！`,
})

const showCertified = () => void replace('/mine/gold-coin/small-change/real-name')

async function offerAnotherPhone() {
  if (await ask(ID_NUMBER_TAKEN, '去修改')) void push('/mine/safe/set_phone', { back: 1 })
}

/** Signs the contract in two steps: the identity is submitted, then confirmed with the code that comes by SMS. */
export function useSigning(prefilled: { name: string; card: string }) {
  // `reactive` unwraps the ref, so `form.name` and `name` are one value. That lets `keepTyped`
  // have the name without the rest of the form.
  const name = ref(prefilled.name)
  const form = reactive({ ...prefilled, name, phone: '', isAgreed: true })
  keepTyped('identity', reactive({ name })) // and never the number
  const step = ref<'form' | 'check' | 'code'>('form')
  const warning = shallowRef<Warning>()
  const submissionsLeft = ref(0)
  /** The code that was last sent in vain */
  const failedCode = ref('')
  // No JSON text equals the empty identity, so the first `submit` leads to 'check'. The time 0
  // puts the end of the countdown far in the past.
  const lastCode = shallowRef({ sentAt: 0, identity: '' })

  const isComplete = computed(() => form.card.length === ID_NUMBER_LENGTH && form.name !== '' && form.isAgreed)
  // JSON keeps the borders between the fields: "1" and "23" give another text than "12" and "3".
  const identity = computed(() => JSON.stringify([form.phone, form.name, form.card]))

  const secondsToResend = useCountdownTo(() => Math.floor(lastCode.value.sentAt / 1000) + RESEND_SECONDS)

  function submit() {
    if (!isComplete.value) return
    // With a code sent at 0 ms, 599,999 ms still leads to 'code' and 600,000 ms to 'check'. So
    // does any change of phone, name or number, since the code belongs to the identity submitted
    // with it.
    const hasCode = lastCode.value.identity === identity.value && Date.now() - lastCode.value.sentAt < CODE_LIFE_MS
    step.value = hasCode ? 'code' : 'check'
  }

  function confirmIdentity() {
    step.value = 'form'
    return requestCode(showCertified)
  }

  async function resend() {
    // The wait comes first: during it a tap does nothing, not even warn that no submission is
    // left.
    if (secondsToResend.value) return
    if (submissionsLeft.value <= 0) warning.value = NO_SUBMISSION_LEFT
    else await requestCode()
  }

  const requestCode = oneAtATime(
    async (whenSignedBefore?: () => void) => {
      const reply = await sendRequest('cashOutSignContractREZ', { id_number: form.card, real_name: form.name })
      if (checkRsp(reply)) {
        lastCode.value = { sentAt: Date.now(), identity: identity.value }
        submissionsLeft.value = reply.body.today_remaining_times
        step.value = 'code'
      } else if (reply.retcode === errorCode.ERR_CASH_OUT_SIGN_ALREADY) whenSignedBefore?.()
      else if (reply.retcode === errorCode.ERR_CASH_COUT_SIGN_COUNT_MAX) warning.value = NO_SUBMISSION_LEFT
      else if (reply.retcode === errorCode.ERR_CASH_COUT_SIGN_ERROR) tellFault(reply.body)
      else await tellFailure(reply.retcode)
    },
    { title: '正在提交认证信息' },
  )

  // A fault may come without a body or without a count, which then is taken as 0.
  function tellFault({ error_code, error_msg, today_remaining_times = 0 }: SigningFault = {}) {
    if (error_code === 'PARAM_ILLEGAL' || error_code === 'KEYS_ERROR') {
      submissionsLeft.value = today_remaining_times
      warning.value = mismatch(today_remaining_times)
    } else if (error_code === 'AUTH_OVER_TIMES') {
      submissionsLeft.value = 0
      warning.value = NO_SUBMISSION_LEFT
    } else {
      warning.value = { title: error_code, content: error_msg ?? '' }
    }
  }

  async function tellFailure(code: number) {
    // Not awaited, so that the request counts as finished while the question is still open.
    if (code === errorCode.ERR_USER_ID_NUMBER_HAVE_ACCOUNT) void offerAnotherPhone()
    else await tellRefusal(code)
  }

  const sign = oneAtATime(
    async (code: string) => {
      const once = { codes: [errorCode.ERR_CASH_OUT_SIGN_ALREADY], always: true }
      const reply = await sendOnce('cashOutConfirmContractREZ', { code }, once).catch(ignoreNoAnswer)
      // Any answer closes the sheet, even a refusal. Without one `reply` is empty: the step stays,
      // nothing is told here, and the same code can be sent again.
      if (reply) step.value = 'form'
      if (!checkRsp(reply)) {
        failedCode.value = code
        return reply && tellFailure(reply.retcode)
      }
      toast({ title: '签约成功', icon: 'success' })
      showCertified()
    },
    { title: '正在签约' },
  )

  return {
    form,
    step,
    warning,
    isComplete,
    submissionsLeft,
    secondsToResend,
    failedCode,
    submit,
    confirmIdentity,
    resend,
    sign,
  }
}
