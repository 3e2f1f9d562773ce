/**
 * Merges this feature's text ids and page queries into two shared interfaces. The empty export
 * makes the file a module, so the `declare module` blocks add to those interfaces instead of
 * replacing their modules.
 */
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

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/online-education/online-education-detail': {
      appId: string
      subjectId?: string | number
      eTabType?: number
      share?: 1
    }
    '/mall-sub-pack/online-education/h5-subject': { appId: string }
    '/pages/online-education/online-education': { hotSearchType?: string; id?: string }
  }
}
