import type { PromotionFilterBounds } from '@/features/promotion'
import type { DistributorCandidate, LevelAgreement, MarketCenterLevel } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    commonUserDistributorCenter: Reading<Nothing, DistributorCandidate>
    cmdSignAgreement: Command<{ level: number }>
    getMarketCenterLevel: Reading<Nothing, MarketCenterLevel>
    /** Answers the agreements in the order of their levels, or the bounds of the goods filter. */
    cmdShopGetParamUser: Reading<
      { type: 'distributor_agreement_list' | 'client_param' },
      { list: LevelAgreement[] | PromotionFilterBounds }
    >
  }
}
