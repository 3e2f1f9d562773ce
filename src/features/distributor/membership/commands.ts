import type { DistributorCandidate, LevelAgreement, MarketCenterLevel } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    commonUserDistributorCenter: Command<Nothing, DistributorCandidate>
    cmdSignAgreement: Command<{ level: number }>
    getMarketCenterLevel: Command<Nothing, MarketCenterLevel>
    /** Answers the agreements in the order of their levels, or the upper ends of the goods filter's ranges in yuan. */
    cmdShopGetParamUser: Command<
      { type: 'distributor_agreement_list' | 'client_param' },
      { list: LevelAgreement[] | { price_max: number; distribute_profit_max: number } }
    >
  }
}
