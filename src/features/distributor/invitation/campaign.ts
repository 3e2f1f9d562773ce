import { errorCode, requestReply, tellRefusal } from '@/core/client/requests'
import { toast } from '@/kit/overlays'

export const CAMPAIGN_PICTURE = '/bigposter/free_invite_bg.jpg'

const REFUSALS: Partial<Record<number, string>> = {
  [errorCode.ERR_NOT_DISTRIBUTOR]: '您还不是分销员',
  [errorCode.ERR_SHOP_DIS_LEVEL_TOO_LOW]: '只有精英妈妈、明星妈妈和大神妈妈才能使用此功能',
  [errorCode.ERR_TIME_END]: '很抱歉，本次限时活动已经结束',
}

/** Whether the user may hand out the campaign's invitation, or has to ask on WeChat first. A refusal is told. */
export async function askToTakePart(): Promise<'admitted' | 'unlisted' | 'refused'> {
  const { retcode } = await requestReply('shopCheckPosterDis', {})
  if (retcode === errorCode.OK) return 'admitted'
  if (retcode === errorCode.ERR_WHITE_LIST) return 'unlisted'
  const title = REFUSALS[retcode]
  if (title) toast({ title, duration: 2000 })
  else await tellRefusal(retcode)
  return 'refused'
}
