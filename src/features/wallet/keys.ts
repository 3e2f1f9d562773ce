/**
 * Adds the wallet's text ids and page queries to shared interfaces. The empty export makes this a
 * module, so the blocks below extend the existing declarations instead of replacing them.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    wallet:
      | 'withdraw_success_message1'
      | 'withdraw_fail_tip'
      | 'withdraw_fail_tip2'
      | 'withdraw_fail_tip3'
      | 'level_up_tips3'
      | 'how_to_get_points'
      | 'how_to_get_points_1'
      | 'points'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mine/creator/bill/bill': { type: number; id?: string }
    '/mine/gold-coin/small-change/real-name': { gotosign?: 1; name?: string; idnumber?: string; type?: string }
  }
}
