import { stringToJsonObject } from '@/core/base/jsonParser'
import { parseDataFromUrlArg } from '@/core/format/text'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { MISSING } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'
import { limitBuyCountOf, mostPieces, querySimpleProductDetail } from '@/features/mall'
import { optional, shaped, text, textOrNumber } from '@/kit/check'
import { loadChosenAddress } from '../contact'
import { loadGoldRules } from '../pricing/gold'
import { prepareLine } from '../pricing/lines'
import { loadPurse } from '../pricing/purse'
import type { SinglePurchase } from '../pricing/singlePrice'

/** What the address of the screen asks to buy. */
export interface BuyProductQuery {
  id: string
  store_id: string
  count: number
  phone: string
}

/** The goods as it is sold now, and what the buyer has to pay with. */
export interface Offer extends Pick<SinglePurchase, 'line' | 'coupons' | 'coins' | 'goldRules'> {
  isAddressLost: boolean
}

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
  const [buyer, goldRules] = await Promise.all([loadBuyer(), loadGoldRules()])
  return buyer && { line, ...buyer, goldRules }
}

async function loadBuyer() {
  if (!checkUserAuth(USER_AUTH.REGISTED)) return { coupons: [], coins: 0, isAddressLost: false }
  const [purse, profile, address] = await Promise.all([loadPurse(true), getUserInfo(), loadChosenAddress()])
  if (!purse || !profile) return
  return { coupons: purse.coupons, coins: profile.gold ?? 0, isAddressLost: address === undefined }
}
