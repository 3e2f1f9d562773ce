/*
 * Adds this feature's keys to the shared types for temporary values, text ids and page queries,
 * with no effect at run time. The type import makes this a module, so the declarations extend the
 * existing ones.
 */
import type { PosterDetail } from './posters/records'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** What the two poster pages show */
    posterDetail: PosterDetail
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    sharing: 'download_app_youhui_title_tip' | 'download_app_youhui' | 'download_app_youhui_btn'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/pages/guest/cdkey-statistics': { type?: string; sign?: string }
    '/pages/operation/invitation-download': {
      url_share_user_id?: string
      uid?: string
      name?: string
      downLoadArticleId?: string
    }
  }
}
