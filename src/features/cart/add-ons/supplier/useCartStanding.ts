import { shallowRef } from 'vue'
import { formatPrice, formatPriceToPrice } from '@/core/format/money'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type CartChange, type CartLineId, eTogetherType, sendGetSupplierCartList } from '@/features/mall'
import { toast } from '@/kit/overlays'
import type { QueryOf } from '@/kit/pages'
import { changeCart, LIMIT_REACHED } from '../../changeCart'
import { totalsOf } from '../../lines'
import type { Totals } from '../picks/tips'

type StandingQuery = QueryOf<'/mall-sub-pack/mall-product-additem/mall-product-additem'>

/** What the cart holds of a supplier, and what it lacks for free postage. */
interface Standing extends Totals {
  shortfall: string
}

/** `missing` counts pieces or yuan, whichever the rule does. */
function shortfallLine(togetherType: number, missing: string): string {
  if (togetherType !== eTogetherType.byCount && togetherType !== eTogetherType.byAmount) return ''
  if (Number(missing) <= 0) return '已免运费'
  return `再购买${missing}${togetherType === eTogetherType.byCount ? '件' : '元'}免运费`
}

function standingUnder(type: number, threshold: number, { amount, pieces }: Totals): Standing {
  const missing =
    type === eTogetherType.byCount ? String(threshold - pieces) : formatPrice(formatPriceToPrice(threshold) - amount)
  return { amount, pieces, shortfall: shortfallLine(type, missing) }
}

const standingOfChange = (change: CartChange): Standing => ({
  amount: change.supplier_item_price,
  pieces: change.supplier_item_num,
  shortfall: shortfallLine(change.together_type, String(change.short_value / 100)),
})

/** Starts from the figures that the cart has put into the query, and follows the server's answer to each add. */
export function useCartStanding(query: StandingQuery) {
  const read = (key: keyof StandingQuery) => Number(query[key]) || 0
  const standingOf = (totals: Totals) => standingUnder(read('supplier_type'), read('supplier_value'), totals)
  const standing = shallowRef(standingOf({ amount: read('supplier_obj_price'), pieces: read('supplier_obj_num') }))

  async function rereadCart() {
    const lines = await sendGetSupplierCartList(query.parmasid ?? '')
    if (lines) standing.value = standingOf(totalsOf(lines))
  }

  /** True once the server has answered, also with a refusal. */
  const addToCart = oneAtATime(async (line: CartLineId & { count: number }) => {
    const { change } = await changeCart(line, line.count)
    if (change) standing.value = standingOfChange(change)
    toast({ title: change ? '添加成功' : LIMIT_REACHED })
    return true
  })

  return { standing, addToCart, rereadCart }
}
