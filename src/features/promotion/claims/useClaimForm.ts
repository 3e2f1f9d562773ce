/*
 * Holds the proofs of a claim and takes them from a stored draft through a confirmation to the
 * server. The quota gates both `review` and `send`: the first checks the proofs and fills
 * `confirmation`, the second sends the amount of the loaded quota. `isSent` ends the form's life:
 * once it is set, nothing more is sent, kept or asked about on leaving. Until then, leaving with
 * any input leads to a question whether to save the draft.
 */
import { reactive, ref } from 'vue'
import { checkRsp, errorCode, requestRecord, sendRequest, tellRefusal } from '@/core/client/requests'
import { onUser } from '@/core/session/currentUser'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserVistor, USER_AUTH } from '@/core/session/userAuth'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { useChoice } from '@/core/use/useChoice'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { useRecord } from '@/core/use/useRecord'
import { ask, toast } from '@/kit/overlays'
import { back, onLeave, push, usePage } from '@/kit/pages'
import { readDraft, removeDraft, saveDraft } from './draft'
import { type ProofWork, toProofRefs } from './proofWork'
import type { SettlementQuota } from './records'

const NOTICE_TIME = 3000
/** The request client tells of these itself, and goes back. */
const TOLD_BY_THE_CLIENT: number[] = [errorCode.ERR_NOT_APPLY_CASH, errorCode.ERR_HAD_APPLY_CASH]

/**
 * The amount is checked before the pictures. With a minimum of 1, no picture gives the second text
 * and one picture gives undefined, which means that the claim may go on.
 */
function objectionTo({ apply_amount, upload_pic_min_num }: SettlementQuota, pictures: string[]) {
  if (!apply_amount) return '可申请结算金额为0'
  if (pictures.length < upload_pic_min_num) return `至少要上传${upload_pic_min_num}张图片凭证哦`
}

/** A claim of the income under review, from its proofs to its sending. */
export function useClaimForm() {
  const { active } = usePage()
  const timers = usePageTimers()
  const quota = useRecord(
    () => requestRecord('shopIncomeApplyAmount', {}, { alsoGone: [errorCode.ERR_NOT_DISTRIBUTOR] }),
    { needs: USER_AUTH.AUTH_PHONE, isForm: true },
  )
  /** Upload paths */
  const pictures = ref<string[]>([])
  const works = ref<ProofWork[]>([])
  /** What the user is asked before the claim goes out; "" while she isn't */
  const confirmation = ref('')
  const isSent = ref(false)

  // False until a draft has been read, so that `keepTyped` isn't handed the empty form before
  // that.
  const hasBegun = ref(false)
  onUser(() => {
    // A visitor stands in while her session is lost. For another user the page begins anew, and keeps this for her.
    if (checkUserVistor() || hasBegun.value) return
    const draft = readDraft()
    pictures.value = draft.pictures
    works.value = draft.works
    hasBegun.value = true
  })
  const form = reactive({ pictures, works })
  keepTyped('claim', () => (hasBegun.value && !isSent.value ? form : undefined))
  useChoice('applyInfoList', (chosen) => {
    works.value = chosen
  })

  function chooseWorks() {
    // The picker gets the present choice through the same key by which its result comes back to
    // `useChoice`.
    commitTemporaryConfig('applyInfoList', works.value)
    void push('/mine/distributor/apply-cash/create-select', { maxContent: quota.value?.max_select_content_num })
  }

  async function review() {
    if (!quota.value || isSent.value) return
    const objection = objectionTo(quota.value, pictures.value)
    if (objection) return toast({ title: objection, duration: NOTICE_TIME })
    // The works are counted after the filter: with "t1", "q2", "s3" and "d4" and one picture, the
    // text gets "1" and "3", the numbers that are really sent.
    const lines = await Promise.all([
      getTextById('check_pending_earnings_tip2', [pictures.value.length, toProofRefs(works.value).length].map(String)),
      getTextById('check_pending_earnings_tip3'),
      getTextById('check_pending_earnings_tip4'),
    ])
    confirmation.value = lines.join('\n')
  }

  const outcomeOf = useOutcomeWarning({
    title: '申请可能已提交',
    advice: '请先查看申请记录。',
    confirmText: '查看记录',
    open: () => push('/mine/distributor/apply-cash/apply-record'),
  })

  // `oneAtATime` deals with calls that overlap, `isSent` with those that follow a success.
  const send = oneAtATime(async () => {
    if (!quota.value || isSent.value) return
    const { apply_amount } = quota.value
    const claim = { apply_amount, pic_list: pictures.value, article_list: toProofRefs(works.value) }
    const reply = await outcomeOf(sendRequest('shopIncomApplySend', claim))
    confirmation.value = ''
    // Without a reply `isSent` stays false and the draft stays stored, so the form keeps all its
    // input.
    if (!reply) return
    if (checkRsp(reply)) return finish()
    if (!TOLD_BY_THE_CLIENT.includes(reply.retcode)) await tellRefusal(reply.retcode, '申请失败，请重新再试')
    // A refund has changed the amount since it was loaded, and the next try needs the new one.
    if (reply.retcode === errorCode.ERR_DISTRIBUTOR_INCOME_APPLY_AMOUNT) void quota.refresh()
  })

  function finish() {
    // Set before the notice, because the user can leave during its three seconds and should not be
    // asked to save a claim that is already sent.
    isSent.value = true
    removeDraft()
    toast({ title: '申请成功，请等待审核', duration: NOTICE_TIME, mask: true })
    timers.after(NOTICE_TIME, async () => {
      // The app may be in the background by now.
      await timers.until(() => active.value)
      await back()
    })
  }

  async function offerToSave() {
    const saves = await ask('确定要退出？退出后编辑过的内容将不保存', '保存', '不保存')
    // Closing the question without an answer stays on the page; only an explicit false removes the
    // draft, including one stored earlier.
    if (saves === undefined) return
    if (saves) saveDraft(pictures.value, works.value)
    else removeDraft()
    await back()
  }

  // The handler has to answer at once and can't wait for the question, so `offerToSave` goes back
  // by itself after the user has chosen.
  onLeave(() => {
    const hasInput = !isSent.value && pictures.value.length + works.value.length > 0
    if (hasInput) void offerToSave()
    return hasInput
  })

  return { quota, pictures, works, confirmation, chooseWorks, review, send }
}
