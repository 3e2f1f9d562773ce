export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    chrome:
      | 'login_permit1_wechat'
      | 'login_permit1_desc'
      | 'login_permit1'
      | 'login_permit2_wechat'
      | 'login_permit2_desc'
      | 'login_permit2'
      | 'login_permit_pending'
      | 'login_alt'
      | 'login_alt_warning'
      | 'fenxiao_forbidden_tip1'
      | 'fenxiao_forbidden_tip2'
      | 'pic_select_shoot'
      | 'pic_select_gallary'
      | 'pic_select_cancel'
      | 'forum_comment_send'
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The pictures that the preview page is to show, and the one to begin with */
    previewImages: { list: string[] | null; index?: number | null }
  }
}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** When an SMS code was last asked for, in ms */
    code_cd: number
  }
}
