export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    promotion:
      | 'look_at_study_diary'
      | 'fenxiao_center_income9'
      | 'fenxiao_center_income10'
      | 'check_pending_earnings_tip2'
      | 'check_pending_earnings_tip3'
      | 'check_pending_earnings_tip4'
  }
}
