import { stringToJsonObject } from '@/core/base/jsonParser'
import { parseDataFromUrlArg } from '@/core/format/text'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { MISSING } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'
import { limitBuyCountOf, mostPieces, querySimpleProductDetail } from '@/features/mall'
import { optional, shaped, text, textOrNumber } from '@/kit/check'
import { loadChosenAddress } from '../contact'
import { loadGoldRules } from '../pricing/gold'
import { type BuyProductDetail, prepareLine } from '../pricing/lines'
import { loadPurse, type Purse } from '../pricing/purse'
import type { SinglePurchase } from '../pricing/singlePrice'

/** What the address of the screen asks to buy. */
export interface BuyProductQuery {
  id: string
  store_id: string
  count: number
  phone: string
}

/** The goods as it is sold now. */
export interface Offer {
  line: BuyProductDetail
  isAddressLost: boolean
}

/** What the buyer has to pay with besides money. */
export type Means = Pick<SinglePurchase, 'coupons' | 'coins' | 'goldRules'> & Pick<Purse, 'isVisitors'>

const isQuery = shaped({ id: textOrNumber, store_id: textOrNumber, count: textOrNumber, phone: optional(text) })

/** Nothing for a text that names no SKU or no whole count. Typed into a browser, the JSON arrives percent-encoded. */
export function readQuery(json = ''): BuyProductQuery | undefined {
  const query = json.startsWith('{"') ? stringToJsonObject(json) : parseDataFromUrlArg(json)
  if (!isQuery(query)) return
  const count = Number(query.count)
  if (!Number.isInteger(count) || count < 1) return
  return { id: String(query.id), store_id: String(query.store_id), count, phone: query.phone ?? '' }
}

/** MISSING when the goods is gone or not sold in that number; null when only its SKU is gone; nothing after a failure. */
export async function loadOffer({
  id,
  store_id,
  count,
}: BuyProductQuery): Promise<Offer | typeof MISSING | null | undefined> {
  const list = await querySimpleProductDetail([id])
  if (!list) return
  const [goods] = list
  if (!goods || count > mostPieces(limitBuyCountOf(goods.type))) return MISSING

  const line = await prepareLine(goods, { _id: '', store_id, count })
  if (!line) return null
  return { line, isAddressLost: (await loadChosenAddress()) === undefined }
}

/** Nothing unless all is known, or the buyer would pay too much. */
export async function loadMeans(): Promise<Means | undefined> {
  const [purse, profile, goldRules] = await Promise.all([
    loadPurse(true),
    checkUserAuth(USER_AUTH.REGISTED) ? getUserInfo() : { gold: 0 },
    loadGoldRules(),
  ])
  if (!purse || !profile) return
  const { coupons, isVisitors } = purse
  return { coupons, coins: profile.gold ?? 0, goldRules, isVisitors }
}
