import { computed, reactive, ref } from 'vue'
import { isAccountFault } from '@/core/client/errorText'
import { checkRsp, ignoreNoAnswer, submit, tellRefusal } from '@/core/client/requests'
import { isMobileNumber } from '@/core/format/text'
import { updateCurUserToken } from '@/core/session/userInfo'
import { getTextById } from '@/core/tables/dataMgr'
import { oneAtATime } from '@/core/use/oneAtATime'
import { modifyNewPhone, modifyPhone } from '@/core/user/accountClient'
import { PHONE_LENGTH } from '@/kit/browser/phoneInput'
import { showModal } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { useCodeCountdown } from '../components/useCodeCountdown'
import { VERIFY_CODE_LEGNTH } from '../enums'

/** Ids of the texts that tell what is wrong */
const SAME_PHONE = 'account_number_change_tip3'
const NO_PHONE = 'account_number_change_tip4'
const UNUSABLE_PHONE = 'account_number_change_tip5'
const NO_CODE = 'code_invalid_re_input'

/** Gives the account another number. If its holder is certified by name, the number must be the holder's too. */
export function usePhoneChange(boundPhone: string, isCertified: boolean) {
  const form = reactive({ phone: '', phoneError: '', code: '', codeError: '' })
  const isComplete = computed(() => isMobileNumber(form.phone) && form.code.length >= VERIFY_CODE_LEGNTH)

  const { seconds, start } = useCodeCountdown()
  const usablePhone = ref('')
  const canSendCode = computed(() => !seconds.value && isMobileNumber(form.phone) && form.phone === usablePhone.value)
  /** A number that was found to be the holder's is not checked again, since each check counts against a daily limit. */
  let holdersPhone = ''

  /** Runs when the user types a number. */
  async function checkPhone() {
    const { phone } = form
    if (phone.length < PHONE_LENGTH) return
    const fault = await findFault(phone)
    if (phone !== form.phone) return
    form.phoneError = fault && (await getTextById(fault))
    usablePhone.value = fault ? '' : phone
  }

  async function findFault(phone: string) {
    if (!isMobileNumber(phone)) return NO_PHONE
    if (phone === boundPhone) return SAME_PHONE
    const reply = await modifyNewPhone(phone, 0).catch(ignoreNoAnswer)
    if (!reply || checkRsp(reply)) return '' // without an answer the next step will tell
    if (!isAccountFault(reply.retcode)) return UNUSABLE_PHONE
    await tellRefusal(reply.retcode)
    return ''
  }

  const sendCode = oneAtATime(async () => {
    const { phone } = form
    if (!isMobileNumber(phone)) form.phoneError = await getTextById(NO_PHONE)
    if (!canSendCode.value || !(await isAllowed(phone))) return
    if (await submit('sendAuthCode', { phone })) start()
  })

  async function isAllowed(phone: string): Promise<boolean> {
    if (!isCertified || phone === holdersPhone) return true
    const reply = await modifyNewPhone(phone, 1)
    if (checkRsp(reply)) {
      holdersPhone = phone
      return true
    }
    const { verify_result_count: left, real_name = '' } = reply.body ?? {}
    if (isAccountFault(reply.retcode)) await tellRefusal(reply.retcode)
    else if (left === 0) endForToday(real_name)
    else {
      form.phoneError = left ? `手机号不在您的名下，今天还有${left}次验证机会` : await getTextById(UNUSABLE_PHONE)
      usablePhone.value = ''
    }
    return false
  }

  /** Answers whether the account has the new number. */
  const confirm = oneAtATime(async () => {
    form.phoneError = isMobileNumber(form.phone) ? '' : await getTextById(NO_PHONE)
    form.codeError = form.code.length >= VERIFY_CODE_LEGNTH ? '' : await getTextById(NO_CODE)
    return isComplete.value && changePhone(form.phone, form.code)
  })

  return { form, isComplete, checkPhone, seconds, canSendCode, sendCode, confirm }
}

/** Gives the account the number that the code was sent to, and answers whether it has it now. */
export async function changePhone(phone: string, code: string): Promise<boolean> {
  const reply = await modifyPhone(phone, code)
  if (!checkRsp(reply)) await tellRefusal(reply.retcode)
  else if (reply.body.token) updateCurUserToken(reply.body.token)
  return checkRsp(reply)
}

const endForToday = (name: string) =>
  showModal({
    content: `更换失败 该手机号不在${name}的名下。今天号码验证机会已用完，明天再来试试吧`,
    showCancel: false,
    success: () => push('/mine/setting'),
  })
