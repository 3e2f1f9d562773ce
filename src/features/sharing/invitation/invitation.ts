import { checkRsp, requestReply, sendChange } from '@/core/client/requests'
import { getArticleTypeById } from '@/core/content/threads/articles'
import { getTextById } from '@/core/tables/dataMgr'
import { eStencilId } from '@/core/user/enums'
import { decode, type Query } from '@/kit/pages/address'

export type Invitation = ReturnType<typeof readInvitation>

/** What a link tells about who invites, and to what. Links write a "*" of the name as "_". */
export function readInvitation({ uid = '', name = '', activityId = '', home, downLoadArticleId = '' }: Query) {
  return {
    uid: decode(uid),
    name: decode(name.replaceAll('_', '*')),
    activityId,
    isHome: home === '1',
    downLoadArticleId,
  }
}

export interface Offer {
  /** The title of the coupon */
  desc: string
  /** Only an invited person is asked for a phone number. */
  isInvited: boolean
}

/** Without an inviter, or while no invitation activity runs, the offer is the coupon of every new user. */
export async function loadOffer(name: string): Promise<Offer> {
  const activity = name && (await loadActivity())
  if (activity) return { desc: name + (activity.share_page_tip ?? ''), isInvited: true }
  return { desc: await loadCouponTitle(), isInvited: false }
}

async function loadActivity() {
  const reply = await requestReply('cmdActivityQuery', {
    type: 1,
    sub_type: eStencilId.invitation_task,
    activity_id: '',
  })
  return checkRsp(reply) && reply.body.data
}

async function loadCouponTitle() {
  const reply = await requestReply('activityNewsTaskCoupon', {})
  const coupon = checkRsp(reply) && reply.body.coupon
  return coupon ? getTextById('download_app_youhui_title_tip', [String(coupon.value)]) : ''
}

/** Whom to credit when a number registers */
export const creditOf = ({ uid, activityId, downLoadArticleId }: Invitation, phone: string) => ({
  activity_id: activityId,
  phone,
  user_id: uid,
  page_type: downLoadArticleId ? getArticleTypeById(downLoadArticleId) : -1,
  page_id: downLoadArticleId,
})

export function reportInvitation(invitation: Invitation, phone: string) {
  if (invitation.uid && phone) sendChange('cmdInviteDownload', creditOf(invitation, phone))
}

/** Where the app opens for the invited person; '' is its home tab. */
export const routeInApp = ({ activityId, isHome }: Invitation) =>
  activityId && !isHome ? `/packageTools/activity/activity?activityId=${encodeURIComponent(activityId)}&share=1` : ''
