/*
 * Runs `inviteCustomer` against a fake server, and checks both the seconds it answers and the
 * toast it shows.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { toast } from '@/kit/overlays'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { inviteCustomer } from './customers'

vi.mock('@/kit/overlays', { spy: true })

// 9899 is one fen short, so the customer is turned down before anything is sent. The refusal for
// waiting carries no `cd`, so its 50 comes from the customer's detail.
test.each([
  [9899, { cd: 60 }, '消费未满99元', 0],
  [9900, { cd: 60 }, '已发送分销员邀请链接', 60],
  [9900, refusal(errorCode.ERR_DISTRIBUTOR_PHONE_EXISTS), '当前用户已经是分销员哦', 0],
  [9900, refusal(errorCode.ERR_DISTRIBUTOR_INVITE_CD_WAIT), '已发送分销员邀请链接', 50],
  [9900, refusal(errorCode.ERR_NOT_MY_CUSTOMER), '邀请失败，请重试', undefined],
])('inviting a customer who has spent %i, answered with %o, says %s', async (total_cost, answer, title, coolDown) => {
  fakeServer({ cmdShopInviteBecomeDis: answer, cmdShopDisCustomerDetail: { countdown: 50 } })
  expect(await inviteCustomer({ uid: 'u1', total_cost })).toBe(coolDown)
  expect(toast).toHaveBeenLastCalledWith({ title })
})
