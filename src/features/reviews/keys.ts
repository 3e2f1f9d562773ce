export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    reviews:
      | 'share_wechat_appcomments'
      | 'share_moment_appcomments'
      | 'share_app_compare_title'
      | 'share_app_compare_content'
  }
}
