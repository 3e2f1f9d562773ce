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
