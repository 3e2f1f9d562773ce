/*
 * Loads one after-sale request and turns its history into titled, timed steps. The record feeds a
 * countdown, the countdown feeds the text of the audit step, and its arrival at zero reloads the
 * record.
 */
import { computed, watch } from 'vue'
import { DAY, paddedClock, showArticleTime, twoDigits } from '@/core/format/time'
import { USER_AUTH } from '@/core/session/userAuth'
import { useCountdown } from '@/core/use/timers/useCountdown'
import { useRecord } from '@/core/use/useRecord'
import { loadRequest } from '../client'
import { eAfterSaleStatus, eAfterSaleStep } from '../records'
import { getShowTitleListText } from '../requestTexts'

const AUDITING = '您的服务单已申请成功，待卖家审核中'

function auditText(seconds: number) {
  if (!seconds) return AUDITING
  return `${AUDITING}，还剩${twoDigits(Math.floor(seconds / DAY))}:${paddedClock(seconds % DAY)}`
}

/** The steps of a request. The audit's time runs down in its step, and at its end the result is fetched. */
export function useHistory(applyId: string) {
  const request = useRecord(() => loadRequest(applyId), { needs: USER_AUTH.REGISTED })

  // A record that is not loaded, a status other than submitted and an absent `audit_countdown` all
  // give 0, for which `auditText` shows no time.
  const secondsLeft = useCountdown(() =>
    request.value?.status === eAfterSaleStatus.submitted ? (request.value.audit_countdown ?? 0) : 0,
  )
  // The watcher runs on changes only, so a countdown that stays at 0 fetches nothing.
  watch(secondsLeft, (seconds) => seconds || request.refresh())

  const steps = computed(() =>
    request.value?.list.map(({ status, ts, desc = '' }) => ({
      title: getShowTitleListText(status),
      desc: status === eAfterSaleStep.auditing ? auditText(secondsLeft.value) : desc,
      time: showArticleTime(ts),
    })),
  )

  return { request, steps }
}
