import { computed, ref } from 'vue'
import { ignoreNoAnswer, tellRefusal } from '@/core/client/requests'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import {
  type CartItem,
  type CartSupplier,
  type SpecChoice,
  sendAddCartItem,
  sendDelCartItem,
  sendGetCartList,
} from '@/features/mall'
import { ask, hideLoading, showLoading, toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { changeCart, LIMIT_REACHED } from './changeCart'
import { settlementLineOf, totalsOf } from './lines'
import { useTicks } from './useTicks'

/** The cart as the server holds it, and what the buyer does with it. Every change ends with a reload. */
export function useCart() {
  let reloads = 0
  const cart = useRecord(
    () => {
      const thisReload = ++reloads
      return sendGetCartList(() => thisReload === reloads)
    },
    { everyShow: true, isForm: true },
  )
  const supplierGoodsList = computed(() => cart.value?.suppliers ?? [])
  const invalidGoodsList = computed(() => cart.value?.invalid ?? [])
  const ticking = useTicks(supplierGoodsList)
  const { selectedLines, isTicked, tick } = ticking
  const isEditting = ref(false)
  /** The line that the spec picker is open for */
  const curProduct = ref<CartItem>()
  let countChangesUnderWay = 0

  /** Reports every line of the supplier, the others with the count that they have. */
  async function changeCount({ items }: CartSupplier, changed: CartItem, count: number) {
    countChangesUnderWay++
    showLoading({ title: '加载中' })
    // Each reload is asked for at once. It queues behind the change, and outdates the lists that are still to come.
    const report = async (line: CartItem) => {
      const answer = await sendCount(line, line === changed ? count : line.num)
      if (answer && !answer.change) await tellRefusal(answer.retcode)
    }
    await Promise.all(items.flatMap((line) => [report(line), cart.refresh()]))
    if (--countChangesUnderWay === 0) hideLoading()
  }

  const changeSpec = oneAtATime(async ({ store_id, count }: Pick<SpecChoice, 'store_id' | 'count'>) => {
    const line = curProduct.value
    if (!line) return
    const isSameSku = store_id === String(line.store_id)
    const answer = await (isSameSku ? sendCount(line, count) : moveToSku(line, store_id, count))
    if (answer && !answer.change) await tellRefusal(answer.retcode, LIMIT_REACHED)
    if (answer?.change && isTicked(line)) tick([{ ...line, store_id }], true)
    await cart.refresh()
    curProduct.value = undefined
  })

  const deleteLines = oneAtATime(async (lines: CartItem[]) => {
    if (lines.length === 0 || !(await sendDelCartItem(lines))) return
    isEditting.value = false
    await cart.refresh()
  })

  async function deleteSelected() {
    if (await ask('确定删除已选择的商品？')) await deleteLines(selectedLines.value)
  }

  const onSettlement = oneAtATime(
    async () => {
      if (selectedLines.value.length === 0) return toast({ title: '请选择商品后再结算' })
      commitTemporaryConfig('cartSettlementList', selectedLines.value.map(settlementLineOf))
      await push('/mall-sub-pack/mall-product-multiple-order')
    },
    { isQuiet: true },
  )

  return {
    cart,
    supplierGoodsList,
    invalidGoodsList,
    ...ticking,
    totals: computed(() => totalsOf(selectedLines.value)),
    isEditting,
    curProduct,
    changeCount,
    changeSpec,
    deleteSelected,
    deleteInvalid: () => deleteLines(invalidGoodsList.value),
    onSettlement,
  }
}

/** The server takes differences, so the line has its new count at once: the next tap must not send this step again. */
async function sendCount(line: CartItem, count: number) {
  const difference = count - line.num
  line.num = count
  const answer = await changeCart(line, difference).catch(ignoreNoAnswer)
  if (!answer?.change) line.num -= difference
  return answer
}

/** The new SKU only takes the place of a line that has gone, and when it doesn't, the old line is put back. */
async function moveToSku(line: CartItem, store_id: string, count: number) {
  if (!(await sendDelCartItem([line]))) return
  const answer = await changeCart({ item_id: line.item_id, store_id }, count).catch(ignoreNoAnswer)
  if (!answer?.change) await sendAddCartItem(line.item_id, line.store_id, line.num)
  return answer
}
