import { randomUUID } from 'node:crypto'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { goodsById } from '../mall/goods.ts'

/** The id of a share that gives away some of the commission. */
function giveAway(goodsId: string, yuan: number) {
  const shared = goodsById(goodsId) ?? fail(errorCode.ERR_ITEM_NOT_EXIST)
  const commission = Math.max(...shared.skus.map((spec) => spec.earning))
  return Math.round(yuan * 100) > commission ? fail(errorCode.ERR_DISTRIBUTOR_EARNING_OVER) : randomUUID()
}

on('checkIsDistrobitor', {}, ({ user }) => ({ is_dis: Number(user.role === 'distributor'), can_up_dis: 0 }))

const page = { page_id: text, page_type: number }

on('marketShareCash', { auth: 2, takes: { ...page, item_id: text, cash_back: number } }, ({ data }) => ({
  share_id: giveAway(data.item_id, data.cash_back),
}))

on('marketShareCoupon', { auth: 2, takes: { ...page, item_id: text, coupon_value: number } }, ({ data }) => ({
  coupon_id: giveAway(data.item_id, data.coupon_value),
}))

// Reports: nobody reads the replies.
on('cmdMarketShareRecord', {}, () => {})
on('cmdMarketShareRegUser', {}, () => {})
on('cmdbrowseShare', {}, () => {})
on('shopShareBrowse', {}, () => {})
