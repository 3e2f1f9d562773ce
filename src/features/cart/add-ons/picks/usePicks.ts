import { computed, type Ref, reactive, ref, shallowRef, watch } from 'vue'
import { sumOf } from '@/core/format/numbers'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import {
  defaultSku,
  limitBuyCountOf,
  mostPieces,
  onGoodsGone,
  type ProductDetail,
  querySimpleProductDetail,
  type SettlementLine,
  type SpecChoice,
  type StoreItem,
  sendGetShopItemTogetherList,
  skuOf,
} from '@/features/mall'
import { toast } from '@/kit/overlays'
import { LIMIT_REACHED } from '../../changeCart'
import { putIntoCart } from './settle'
import type { Totals } from './tips'

const PAGE_SIZE = 10

export type HeldLine = Pick<SettlementLine, 'id' | 'store_id' | 'count'>

/** A goods with the SKU that its row shows; it has none where nothing of it is on offer here. */
export type OfferedGoods = ProductDetail & { listedSku?: StoreItem }

interface Options {
  supplierId: string
  /** A limited offer also lists SKUs that don't count towards free postage. */
  isLimitedOffer?: boolean
  /** What the buyer has of the supplier already; nothing until that is known */
  held: Readonly<Ref<HeldLine[] | undefined>>
  /** Leads on once the picks are in the cart. */
  onSettled(picks: SettlementLine[]): Promise<void>
}

const isSame = (one: string | number, other: string | number) => String(one) === String(other)
const piecesOf = (lines: HeldLine[]) => sumOf(lines, ({ count }) => count)

/** A supplier's goods, and what the buyer picks of them. The picks reach the cart only with the settle. */
export function usePicks({ supplierId, isLimitedOffer = false, held, onSettled }: Options) {
  const picks = ref<SettlementLine[]>([])
  keepTyped('picks', reactive({ picks }))
  const lines = computed(() => [...(held.value ?? []), ...picks.value])

  function offer(goods: ProductDetail): OfferedGoods {
    const store_list = goods.store.store_list.filter(
      (sku) => isSame(sku.supplier_id, supplierId) && (isLimitedOffer || sku.together_type),
    )
    return { ...goods, listedSku: defaultSku({ ...goods.store, store_list }) }
  }

  const list = usePagedList({
    forEverybody: true,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const page = await sendGetShopItemTogetherList(supplierId, anchor, isLimitedOffer)
      return page && { items: (page.list ?? []).map(offer), anchor: page.anchor }
    },
  })

  const goodsOf = (id: string) => list.items.find((goods) => isSame(goods.id, id))

  /** Goods that the buyer holds and the loaded pages don't show. They are fetched for their prices. */
  const unlisted = shallowRef<ProductDetail[]>([])
  const pricedGoodsOf = (id: string) => goodsOf(id) ?? unlisted.value.find((goods) => isSame(goods.id, id))

  const isPricing = ref(false)
  watch([held, () => list.state], async () => {
    const ids = new Set(lines.value.map(({ id }) => id).filter((id) => !pricedGoodsOf(id)))
    if (list.state === 'loading') return
    isPricing.value = ids.size > 0
    const found = ids.size > 0 && (await querySimpleProductDetail([...ids]))
    // Without their prices the total would be too low.
    if (!found) return
    unlisted.value = [...found, ...unlisted.value]
    isPricing.value = false
  })

  function amountOf({ id, store_id, count }: HeldLine) {
    const goods = pricedGoodsOf(id)
    return count * ((goods && skuOf(goods.store, store_id)?.price) ?? 0)
  }

  async function reload(id: string) {
    const [fresh] = (await querySimpleProductDetail([id]))?.map(offer) ?? []
    if (fresh?.listedSku) list.items = list.items.map((goods) => (isSame(goods.id, id) ? fresh : goods))
  }

  function pick({ id, type, listedSku }: OfferedGoods, { store_id, count }: Pick<SpecChoice, 'store_id' | 'count'>) {
    const heldOf = (sku: string) =>
      piecesOf(lines.value.filter((line) => isSame(line.id, id) && isSame(line.store_id, sku)))
    const already = Math.max(heldOf(store_id), heldOf(listedSku?.store_id ?? store_id))
    if (already + count > mostPieces(limitBuyCountOf(type))) return toast({ title: LIMIT_REACHED })
    picks.value.push({ _id: '', id, store_id, count, type, supplier_id: supplierId })
    void reload(id)
  }

  const settle = oneAtATime(async () => {
    if (await putIntoCart(picks.value)) await onSettled(picks.value.splice(0))
  })

  onGoodsGone(async (gone) => {
    if (!goodsOf(gone)) return
    list.items = list.items.filter(({ id }) => !isSame(id, gone))
    picks.value = picks.value.filter(({ id }) => !isSame(id, gone))
    toast({ title: await getTextById('goods_down') })
  })

  return {
    supplierId,
    list,
    picks,
    /** The totals aren't known yet. */
    isCounting: computed(() => !held.value || isPricing.value || (list.state === 'loading' && list.items.length === 0)),
    /** The first goods speaks for the supplier's postage. */
    rule: computed(() => list.items[0]?.listedSku),
    totals: computed<Totals>(() => ({
      amount: sumOf(lines.value, amountOf),
      pieces: piecesOf(lines.value),
    })),
    goodsOf,
    reload,
    pick,
    settle,
  }
}

export type Picks = ReturnType<typeof usePicks>
