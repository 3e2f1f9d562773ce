/*
 * Holds the state of a login form and sends it off by SMS code or by password. A click checks the
 * phone, then the code or password, and stops at the first that is wrong; the reply then either
 * leads on to another page or is explained by a toast or beside the field. Clicks and logins
 * followed from another tab pass through one shared oneLogin, which they need in order to know of
 * each other.
 */
import { computed, reactive } from 'vue'
import { getErrorString } from '@/core/client/errorText'
import { checkRsp, errorCode, sendReport, tellRefusal } from '@/core/client/requests'
import { isMobileNumber } from '@/core/format/text'
import { commitTemporaryConfig, take } from '@/core/session/temporaryConfig'
import { getParamValue, getTextById } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { oneAtATime } from '@/core/use/oneAtATime'
import { usePromised } from '@/core/use/usePromised'
import { phoneLogin } from '@/core/user/loginMgr'
import { mayHaveWorked, withCode } from '@/core/user/usedCode'
import { boolean } from '@/kit/check'
import { md5 } from '@/kit/io/md5'
import { readStorage } from '@/kit/io/storage'
import { toast } from '@/kit/overlays'
import { back } from '@/kit/pages'
import { pushClientId } from '@/kit/phone/device'
import { VERIFY_CODE_LEGNTH, WRONG_CODE } from '../enums'
import { goBackPage, type LoginPurpose, welcome } from './loginReturn'

/** A phone number with an SMS code, which also makes an account, or with a password. */
export function useLoginForm(purpose: LoginPurpose) {
  const toRegister = take('phoneToRegister')
  // Values taken from phoneToRegister come last and win over the blank ones; when there are none,
  // the spread adds nothing.
  const form = reactive({
    ...{ isByPassword: false, phone: '', phoneError: '', code: '', password: '', secretError: '' },
    ...toRegister,
  })
  const passwordMinLength = usePromised(getParamValue(ParamEnum.PASSWORD_MIN_LENGTH), 0)

  const isSecretLongEnough = computed(() =>
    form.isByPassword ? form.password.length >= passwordMinLength.value : form.code.length >= VERIFY_CODE_LEGNTH,
  )
  const isComplete = computed(() => isMobileNumber(form.phone) && isSecretLongEnough.value)

  /** Switches between code and password. The number that was typed stays. */
  const checkPhoneOrPass = () =>
    Object.assign(form, { isByPassword: !form.isByPassword, phoneError: '', code: '', password: '', secretError: '' })

  async function refusePhone() {
    form.phoneError = await getTextById('properties_number_not_correct')
  }

  async function refuseSecret() {
    const password = 'properties_number_number_not_correct'
    form.secretError = await getTextById(form.isByPassword ? password : 'properties_send_number_not_correct')
  }

  // Awaits the whole login, so it counts as running until the reply has been handled.
  const oneLogin = oneAtATime(async (login: () => unknown) => {
    await login()
  })

  const clickLoginBtn = () =>
    oneLogin(() => {
      if (!isMobileNumber(form.phone)) return refusePhone()
      if (!isSecretLongEnough.value) return refuseSecret()
      return form.isByPassword ? loginByPassword() : loginByCode()
    })

  /** For a login by another tab. A number that somebody wants to register still needs its own. */
  const followLogin = () => toRegister || oneLogin(() => void goBackPage(purpose, true))

  async function loginByPassword() {
    const reply = await phoneLogin({ phone: form.phone, password: md5(form.password) })
    if (checkRsp(reply)) void (reply.body.is_new === 1 ? welcome(purpose) : goBackPage(purpose))
    else if (reply.retcode === errorCode.ERR_PHONE_OR_PASSWORD) toast({ title: '账号或密码错误', duration: 3000 })
    else await tellRefusal(reply.retcode)
  }

  async function loginByCode() {
    const proof = { phone: form.phone, verify_code: form.code }
    // Ties the request to its phone and code, so that mayHaveWorked can be asked about the same
    // pair after a refusal.
    const reply = await withCode(proof, phoneLogin(proof))
    if (checkRsp(reply)) return enterByCode(purpose, reply.body.is_new === 1)
    if (!WRONG_CODE.includes(reply.retcode)) return tellRefusal(reply.retcode)
    // After a lost answer the account may exist already: 10036 for the same pair then reads as a
    // used code, otherwise as an expired one.
    const [title, secretError] = mayHaveWorked(reply.retcode, proof)
      ? ['可能已注册或登录成功，请用新的验证码登录', '验证码已使用，请重新获取']
      : ['验证码错误', getErrorString(reply.retcode)]
    toast({ title, duration: 3000 })
    Object.assign(form, { code: '', secretError })
  }

  return { form, isComplete, checkPhoneOrPass, clickLoginBtn, followLogin, refusePhone }
}

function enterByCode(purpose: LoginPurpose, isNew: boolean) {
  // Comes before the early return, so a borrowed login reports the phone too.
  sendReport('updateUserPushNotifyId', { cid: pushClientId() })
  if (purpose.query.goBackPageUrl === 'temporary') return void back()
  commitTemporaryConfig('currSelectAddress', null)
  // A new user with isOnlySell stored goes back to the goods instead of to the profile; the '0'
  // reaches that page as firstOpen.
  void (isNew && !readStorage('isOnlySell', boolean) ? welcome(purpose, '0') : goBackPage(purpose, true))
  toast({ title: '登录成功!' })
}
