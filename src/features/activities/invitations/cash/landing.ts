import { sendOnce } from '@/core/client/once'
import { checkRsp, errorCode, tellRefusal } from '@/core/client/requests'
import { getUserInfos } from '@/core/content/people/social'
import { isMobileNumber } from '@/core/format/text'
import { getTextByString } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import type { Query } from '@/kit/pages/address'
import { settings } from '@/settings'
import { loadActivity } from '../../activities'

/** What a shared link of a cash invitation shows. Without a known inviter there is no message. */
export async function loadLanding({ _id, uid }: Query) {
  if (!_id) return MISSING
  const [inviter] = uid ? await getUserInfos([uid]) : []
  const activity = await loadActivity(_id, { inAnyStatus: true })
  if (!activity) return

  const { data = {} } = activity.parame_json
  return { ...data, message: inviter ? await getTextByString(data.share_page_tip ?? '', [inviter.name]) : '' }
}

/** Tells the server whom to credit when that number registers, and answers whether it was accepted. */
export async function sendStatisticDownLoad({ stencilId, uid }: Query, phone: string): Promise<boolean> {
  if (!stencilId || !uid) return false
  if (!isMobileNumber(phone)) {
    toast({ title: '请输入有效有机号码' })
    return false
  }
  // The server knows a cash invitation by its template.
  const invitation = { activity_id: stencilId, phone, user_id: uid }
  const reply = await sendOnce('cmdInviteDownload', invitation, { codes: [errorCode.ERR_HAVE_INVITE_DOWNLOAD] })
  if (checkRsp(reply)) return true
  if (reply.retcode === errorCode.ERR_HAVE_INVITE_DOWNLOAD) toast({ title: '已经邀请过' })
  else await tellRefusal(reply.retcode)
  return false
}

export const appLinkOf = ({ _id = '' }: Query) =>
  `${settings.appScheme}://packageTools/activity/activity?activityId=${encodeURIComponent(_id)}&share=1`
