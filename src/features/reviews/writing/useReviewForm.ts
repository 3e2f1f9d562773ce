import { computed, reactive } from 'vue'
import { checkRsp, requestBody, tellRefusal } from '@/core/client/requests'
import { formatPriceToPrice } from '@/core/format/money'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { keepTyped } from '@/core/use/keepTyped'
import { useRecord } from '@/core/use/useRecord'
import { ask, hideToast } from '@/kit/overlays'
import { appScoreMgr } from '../appScoreMgr'
import { checkUpdate, loadMyReview, sendReview, starRows } from '../rating/myReview'
import type { AppReview, ScoreDimension } from '../records'
import { readDraft, removeDraft, saveDraft } from './drafts'

/**
 * The review that the user writes. It begins with the stored draft, or else with the user's review: with its stars and
 * amount, and for a change also with its text and pictures. No answer of the server replaces what the user has entered.
 */
export function useReviewForm(appId: string, isChange: boolean) {
  const draft = readDraft(appId)
  const form = reactive({
    content: draft?.commentText ?? '',
    pic_list: draft?.upload_img ?? [],
    score_list: draft?.score_list ?? [],
    cost: formatPriceToPrice(draft?.cost ?? 0),
  })
  const progress = reactive({ hasBegun: Boolean(draft) })
  keepTyped('review', form)
  keepTyped('progress', progress)
  /** The form as the user's review fills it, in JSON */
  let untouched = ''

  const mine = useRecord(loadMine, { isForm: true })

  async function loadMine() {
    const loaded = await loadMyReview(appId)
    if (!loaded) return
    const given = [...form.score_list.filter(({ value }) => value), ...(loaded.review?.score_list ?? [])]
    form.score_list = starRows(loaded.model.list, given)
    if (loaded.review) {
      const standing = formOf(loaded.review, loaded.model.list)
      untouched = JSON.stringify(standing)
      if (!progress.hasBegun) beginWith(standing)
    }
    return loaded
  }

  function formOf({ content, pic_list, score_list, cost }: AppReview, dimensions: ScoreDimension[]) {
    const written = isChange ? { content, pic_list } : { content: '', pic_list: [] }
    return { ...written, score_list: starRows(dimensions, score_list), cost }
  }

  function beginWith({ content, pic_list, cost }: typeof form) {
    progress.hasBegun = true
    form.cost ||= cost
    form.content ||= content
    if (!form.pic_list.length) form.pic_list = pic_list
  }

  /** An empty text box must not stand in for a review that is still to come. */
  const canWrite = computed(() => Boolean(!isChange || draft || mine.value || form.content))

  /** Whether the server has taken the review. */
  async function submit(): Promise<boolean> {
    if (!mine.value || !checkUpdate(form.score_list)) return false
    const reply = await sendReview(appId, mine.value.review?.id, form)
    if (!checkRsp(reply)) {
      await tellRefusal(reply.retcode)
      return false
    }
    removeDraft(appId)
    appScoreMgr.resetData()
    const saved = await requestBody('cmdAppReviewsDetail', { app_reviews_id: reply.body.id })
    if (saved) commitTemporaryConfig('cachePostRemark', saved)
    else hideToast() // It would tell of a failure, but the server has the review.
    return true
  }

  /** Asks what is to become of the edits. False when the user wants to stay after all. */
  async function mayLeave(): Promise<boolean> {
    const { content, pic_list, score_list, cost } = form
    if (JSON.stringify(form) === untouched) return true
    checkUpdate(score_list)
    if (!content && !pic_list.length && !cost && !score_list.some(({ value }) => value)) return true
    const isKept = await ask('退出后编辑过的内容将不保存，确认退出吗？', '保存', '不保存')
    if (isKept === undefined) return false
    if (isKept) saveDraft({ item_id: appId, commentText: content, upload_img: pic_list, score_list, cost: cost / 100 })
    else removeDraft(appId)
    return true
  }

  return { form, mine, canWrite, submit, mayLeave }
}
