export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    courses:
      | 'share_wechat_app'
      | 'share_wechat_app2'
      | 'share_wechat_app_summary'
      | 'share_app_data_title'
      | 'share_app_data_content'
  }
}
