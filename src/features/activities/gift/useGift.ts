/*
 * Asks the server how far the user is and turns the reply into a stage: a code to enter, a package
 * to buy or the record of one. The field `is` tells the stages apart and decides which data comes
 * along. Leaving goes to the user's own tab, either through `goBack`, which also serves the back
 * press, or by a timer once the campaign has ended.
 */
import { checkRsp, errorCode, requestBody, requestReply } from '@/core/client/requests'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getTextById } from '@/core/tables/dataMgr'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { ask, toast } from '@/kit/overlays'
import { onBackPress, switchTab } from '@/kit/pages'
import type { GiftBuyRecord, GiftPackage } from './commands'

export const CAMPAIGN_OVER = '兑换失败，活动已结束'
const TIME_TO_READ = 2000

type Stage = { is: 'code' } | { is: 'package'; gift: GiftPackage } | { is: 'record'; record: GiftBuyRecord }

const toMyTab = () => switchTab('/pages/my/my')

/** How far the user has come with her one gift package, and the ways out of its screen. */
export function useGift() {
  const timers = usePageTimers()

  // Toast and timer share one duration, so the page changes when the message has had its time.
  function endCampaign() {
    toast({ title: CAMPAIGN_OVER, duration: TIME_TO_READ })
    timers.after(TIME_TO_READ, toMyTab)
  }

  const stage = useRecord(loadStage, { isForm: true })

  async function loadStage(): Promise<Stage | typeof MISSING | undefined> {
    // The whole reply is needed, because the code of a refusal chooses the stage.
    const reply = await requestReply('cmdGiftDetail', {})
    if (checkRsp(reply)) return { is: 'package', gift: reply.body }
    switch (reply.retcode) {
      case errorCode.ERR_CONVERSION_NO:
        return { is: 'code' }
      case errorCode.ERR_CONVERSION_BUY_OUT:
      case errorCode.ERR_CONVERSION_PAST_OUT_CONVERSION: {
        // The record takes a second request; if that yields nothing, there is no stage either.
        const record = await requestBody('cmdFiftBuyRecord', {})
        return record && { is: 'record', record }
      }
      case errorCode.ERR_TARGET_NOT_EXISTS:
        endCampaign()
        // Distinct from undefined, which stands for a failed record request or a code that isn't
        // listed here.
        return MISSING
    }
  }

  async function goBack() {
    commitTemporaryConfig('isConversion', false)
    // Only a package on offer asks before leaving. In the other stages, or with none loaded, the
    // user leaves at once.
    if (stage.value?.is !== 'package' || (await ask(await getTextById('duihuan_tip4')))) await toMyTab()
  }

  onBackPress(() => {
    void goBack()
    // Given at once, without waiting for the question in `goBack`, so that the usual way back
    // doesn't run as well.
    return true
  })

  return { stage, endCampaign, goBack }
}
