import type { ShopOrder } from '../records'
import type {
  SaleServiceApply,
  SaleServiceClaim,
  SaleServiceDetail,
  SaleServiceEntry,
  SaleServiceOffer,
  SaleServicePage,
} from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** The paid orders, each with its lines that have no open or refunded request */
    cmdShopSaleServiceBuyList: Reading<{ anchor: string; page_size: number }, SaleServicePage<ShopOrder>>
    cmdShopSaleServiceApplyList: Reading<
      { anchor: string; page_size: number; status_array: number[] },
      SaleServicePage<SaleServiceEntry>
    >
    cmdShopSaleServiceApplyPage: Reading<{ order_id: string }, SaleServiceOffer>
    /** Makes one request for each line. */
    cmdShopSaleServiceApply: Command<SaleServiceApply, { apply_id_list: string[] }>
    cmdShopSaleServiceApplyModify: Command<{ apply_id: string } & SaleServiceClaim>
    cmdShopSaleServiceApplyDetail: Reading<{ apply_id: string }, SaleServiceDetail>
    cmdShopSaleServiceApplyCancel: Command<{ apply_id: string }>
    cmdShopSaleServiceBuyerSend: Command<{ apply_id: string; express_no: string }>
    /** `score` runs from 1 to 5. */
    cmdShopSaleServiceBuyerComment: Command<{ apply_id: string; score: number; comment: string }>
  }
}
