import type { AppReview, ReviewDraft } from './records'

declare module '@/core/tables/textIds' {
  interface TextIds {
    reviews:
      | 'share_wechat_appcomments'
      | 'share_moment_appcomments'
      | 'share_app_compare_title'
      | 'share_app_compare_content'
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The review that was just sent. Not read yet. */
    cachePostRemark: AppReview
    /** The review that was just deleted. Not read yet. */
    deletReview: { isRefresh: boolean; index: number; id: string }
  }
}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** One draft an app at most */
    app_comment_cache: ReviewDraft[]
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/online-education/write-remark': { appId: string; isChange?: 1 }
    '/mall-sub-pack/online-education/remark-info': { remarkId: string; appId?: string; share?: 1 }
    '/mall-sub-pack/online-education/paraphrase': { appId: string }
  }
}
