import { sendOnce } from '@/core/client/once'
import { checkRsp, errorCode, ignoreNoAnswer, tellRefusal } from '@/core/client/requests'
import { requestOwn } from '@/core/user/requestOwn'
import { toast } from '@/kit/overlays'
import type { DateRange } from '../time-filter/timeChips'
import { COST_TO_BE_INVITED, type DistributorCustomer } from './records'

export const PAGE_SIZE = 10

export const loadCustomers = ([date_start, date_end]: DateRange, anchor: string) =>
  requestOwn('cmdShopDisCustomerList', { date_start, date_end, anchor, page_size: PAGE_SIZE })

export const loadCustomer = (uid: string, anchor: string) =>
  requestOwn('cmdShopDisCustomerDetail', { uid, anchor, page_size: PAGE_SIZE }, errorCode.ERR_NOT_MY_CUSTOMER)

async function findCoolDown(uid: string) {
  const customer = await loadCustomer(uid, '')
  return customer?.countdown ? { cd: customer.countdown } : undefined
}

/**
 * Invites a customer into the team, and tells the user how that went. Answers the seconds until the next invitation, 0
 * when this customer can't be invited, and nothing when another try may help.
 */
export async function inviteCustomer({ uid, total_cost }: Pick<DistributorCustomer, 'uid' | 'total_cost'>) {
  if (total_cost < COST_TO_BE_INVITED) return told('消费未满99元')
  const codes = [errorCode.ERR_DISTRIBUTOR_INVITE_CD_WAIT]
  const once = { codes, always: true, findOutcome: () => findCoolDown(uid) }
  const reply = await sendOnce('cmdShopInviteBecomeDis', { uid }, once).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return told('已发送分销员邀请链接', reply.body.cd)
  if (reply?.retcode === errorCode.ERR_DISTRIBUTOR_PHONE_EXISTS) return told('当前用户已经是分销员哦')
  if (reply) await tellRefusal(reply.retcode, '邀请失败，请重试')
}

function told(title: string, coolDown = 0) {
  toast({ title })
  return coolDown
}
