import { push, replace } from '@/kit/pages'
import type { ShopOrder, ShopOrderItem } from '../records'
import type { SaleServiceItem } from './records'

/** Begins a request for one line of an order or, without a line, for those that the buyer will choose. */
export const openAfterSale = ({ order_id, progress }: ShopOrder, line?: ShopOrderItem) =>
  push('/packageTools/afterSale/select-after-sale-type', {
    orderId: order_id,
    progress,
    itemId: line?.item_id,
    storeId: line?.store_id,
  })

export const openRequest = (applyId: string) => push('/packageTools/afterSale/after-sale-detail', { applyId })

export const openHistory = (applyId: string) => push('/packageTools/afterSale/step-detail', { applyId })

export const openModification = (applyId: string) =>
  push('/packageTools/afterSale/after-application', { applyId, isModification: 1 })

export const eCentreTab = { orders: 0, underWay: 1, toRate: 2, all: 3 } as const

/** A screen that has changed a request gives its place to a fresh centre. */
export const leaveForCentre = (tab: number) => replace('/packageTools/afterSale/after-sale', { type: tab })

/** What the success screen is told in its `type` */
export const eSubmission = { changed: 1, made: 2 } as const

/** Opens the form of a new request. Without `lines` it takes the order's only line. */
export const openApplication = (
  query: { type?: string | number; orderId?: string; progress?: string; isShowShopInfo: 0 | 1 },
  lines?: Pick<SaleServiceItem, 'id' | 'store'>[],
) =>
  push('/packageTools/afterSale/after-application', {
    ...query,
    idList: lines && JSON.stringify(lines.map(({ id }) => id)),
    storeList: lines && JSON.stringify(lines.map(({ store }) => store)),
  })
