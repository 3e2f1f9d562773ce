/*
 * Runs the form by which an invited person applies to become a distributor. `onApplyDistributor`
 * validates the phone and the code and has the server check them, which opens the consent dialog;
 * `onAgree` then sends the application itself. Refusals go to `explain`, except a ban with a known
 * end, which gets its own dialog. The reactive `form` carries the state between the steps, and its
 * `dialog` names the one that is open, or is empty.
 */
import { computed, reactive, ref } from 'vue'
import { alertErrorString, getErrorString } from '@/core/client/errorText'
import { errorCode } from '@/core/client/requests'
import { isMobileNumber } from '@/core/format/text'
import { onAnotherUser } from '@/core/session/currentUser'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { isOwnPhone } from '@/core/user/accountClient'
import { isDistributor } from '@/core/user/distributor'
import { mayHaveWorked } from '@/core/user/usedCode'
import { VERIFY_CODE_LEGNTH, WRONG_CODE } from '@/features/account'
import { ask, toast } from '@/kit/overlays'
import { push, replace, switchTab } from '@/kit/pages'
import { applyDistributor, applyDistributorCheck, BARRED } from '../../distributorClient'

/**
 * Told when the link names no inviter, before anything is sent, and also when the server refuses
 * the invitation.
 */
const INVITATION_VOID = '邀请已失效'

/**
 * The codes for which a toast is enough. `explain` looks here last, and has a general message for
 * a code that isn't listed.
 */
const REFUSALS: Partial<Record<number, string>> = {
  [errorCode.ERR_DISTRIBUTOR_APPLY_NO_INVITE]: INVITATION_VOID,
  [errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN]: BARRED,
}

/**
 * A question with a way on: `content` is asked, `wayOn` labels the consent, and `go` runs when the
 * applicant agrees.
 */
interface Condition {
  content: string
  wayOn: string
  go(form: { phone: string; code: string; isOpen: boolean }): void
}

/** The login with the number that was typed, which leads back here */
function openLogin({ phone, code }: { phone: string; code: string }) {
  // Must be stored before the login page opens, so that the page can find it.
  commitTemporaryConfig('phoneToRegister', { phone, code })
  void push('/pages/login/login', { goBackPageUrl: 'temporary' })
}

/** What an applicant can still do to be admitted */
const UNMET_CONDITIONS: Partial<Record<number, Condition>> = {
  [errorCode.ERR_DISTRIBUTOR_APPLY_PHONE_NO_USER]: {
    content: '该手机号还未注册，注册后才能申请',
    wayOn: '去注册',
    go: openLogin,
  },
  [errorCode.ERR_COST_MONEY_NO_ENOUGH]: {
    content: '消费满99元后才能申请',
    wayOn: '去商城',
    go: () => void switchTab('/pages/mall-hall/mall-hall'),
  },
}

const PERHAPS_ADMITTED: Condition = {
  content: '申请可能已成功，请登录后查看',
  wayOn: '去登录',
  go(form) {
    // Just the number goes along, as the code can't be used again.
    openLogin({ phone: form.phone, code: '' })
    form.isOpen = false
  },
}

export const gotoDistributor = () => replace('/mine/distributor/distributor')

export type Application = ReturnType<typeof useApplication>

/**
 * The application of an invited person: check, consent, application. The applicant is the owner of the number that was
 * typed, whoever is signed in, and is signed in by applying.
 */
export function useApplication(inviter: string) {
  const isOpen = ref(false)
  const phone = ref('')
  // `reactive` unwraps the two refs, so `form.phone` and `phone` are one value, and `keepTyped`
  // below sees what is typed into the form.
  const form = reactive({
    isOpen,
    phone,
    phoneError: '',
    code: '',
    codeError: '',
    dialog: '' as '' | 'consent' | 'success' | 'ban',
    levelName: '',
    forbid_ts: 0,
  })
  keepTyped('application', reactive({ isOpen, phone }), { signsIn: true }) // and never the code
  // The length of the code is a minimum: a longer one passes here and is left to the server to
  // refuse.
  const canBind = computed(() => isMobileNumber(form.phone) && form.code.length >= VERIFY_CODE_LEGNTH)

  // A login uses the code up. A new visitor only stands in for one whose session has run out.
  onAnotherUser(() => {
    if (checkUserAuth(USER_AUTH.REGISTED)) form.code = ''
  })

  const isMember = useRecord(isDistributor, { everyShow: true })
  const applyText = computed(() => (isMember.value ? '前往分销中心' : '立即申请'))

  function openShowApply() {
    if (isMember.value) void gotoDistributor()
    else form.isOpen = true
  }

  async function refusePhone() {
    form.phoneError = await getTextById('properties_number_not_correct')
  }

  async function offerWayOn({ content, wayOn, go }: Condition) {
    if (await ask(content, wayOn)) go(form)
  }

  function admit() {
    // Set by hand, so that the button leads to the centre at once and not only after the next
    // show.
    isMember.value = true
    Object.assign(form, { isOpen: false, code: '', dialog: 'success' })
  }

  /** An earlier try got no answer, and has used the code up. Only the owner of the number can see what came of it. */
  async function findOutcome(retcode: number) {
    // The owner is settled first, because `isDistributor` speaks of the user who is signed in, who
    // may be somebody other than the applicant.
    if (!(await isOwnPhone(form.phone))) return void offerWayOn(PERHAPS_ADMITTED)
    if (await isDistributor()) admit()
    else form.codeError = getErrorString(retcode)
  }

  // The order matters. A code used up by a lost application can come back as expired, so
  // `mayHaveWorked` is asked before the plain code errors; otherwise an applicant who was in fact
  // admitted would be told to correct the code.
  async function explain(retcode: number) {
    const condition = UNMET_CONDITIONS[retcode]
    if (condition) void offerWayOn(condition)
    else if (mayHaveWorked(retcode, { phone: form.phone, verify_code: form.code })) await findOutcome(retcode)
    else if (WRONG_CODE.includes(retcode)) form.codeError = getErrorString(retcode)
    else if (retcode === errorCode.ERR_DISTRUBUTOR_APPLY_EXISTS)
      await alertErrorString(retcode, 'distributors_already_exist')
    else toast({ title: REFUSALS[retcode] ?? '申请失败，请重试' })
  }

  const onApplyDistributor = oneAtATime(async () => {
    if (!isMobileNumber(form.phone)) return refusePhone()
    if (!canBind.value) {
      form.codeError = await getTextById('properties_send_number_not_correct')
      return
    }
    // Comes after the fields, so a link without an inviter is told of only once phone and code are
    // well formed.
    if (!inviter) return toast({ title: INVITATION_VOID })
    const [retcode, levelName = ''] = await applyDistributorCheck(inviter, form.phone, form.code)
    if (retcode !== errorCode.OK) return explain(retcode)
    Object.assign(form, { levelName, dialog: 'consent' })
  })

  const onAgree = oneAtATime(async () => {
    // The consent closes before the request is sent, so whichever dialog is open afterwards comes
    // from the answer.
    form.dialog = ''
    const [retcode, , forbid_ts = 0] = await applyDistributor(inviter, form.phone, form.code)
    if (retcode === errorCode.OK) admit()
    else if (forbid_ts > 0) Object.assign(form, { forbid_ts, dialog: 'ban' })
    else await explain(retcode)
  })

  return { form, canBind, applyText, openShowApply, refusePhone, onApplyDistributor, onAgree }
}
