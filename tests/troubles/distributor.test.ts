/*
 * Two steps into the distributor team, each under its own account: inviting a customer, and
 * signing the agreement. Neither has anything to fill in, so the steps only wait for the page.
 */
import { says } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

/**
 * Start and outcome share this page: after the invitation the button's label goes on with a
 * countdown, which the pattern's "00:" matches.
 */
const CUSTOMER = '/#/mine/distributor/client/client-details?uid=30101'

await checkTroubles({
  'inviting a customer into the team': {
    as: '13800000003',
    at: CUSTOMER,
    steps: ({ page }) => says(page, '邀请成为分销员'),
    taps: ['邀请成为分销员', '确定'],
    sends: 'cmdShopInviteBecomeDis',
    succeeds: '已发送分销员邀请链接',
    refusal: ['ERR_MSG_PARAM', '邀请失败，请重试'],
    truth: [CUSTOMER, /邀请成为分销员 00:/],
    toLogin: [],
  },
  'signing the agreement': {
    as: '13800000014',
    at: '/#/mine/distributor/distributor-common',
    steps: ({ page }) => says(page, 'Velmora分销员用户协议'),
    taps: ['同意'],
    sends: 'cmdSignAgreement',
    succeeds: '今日现金收益',
    refusal: ['ERR_MSG_PARAM', '签署失败，请重试'],
    truth: ['/#/mine/distributor/distributor', '今日现金收益'],
  },
})
