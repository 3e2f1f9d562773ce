export {}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** The login was opened for a purchase, so a new user goes straight back to the goods. */
    isOnlySell: boolean
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The login was opened on the way to the gift codes. */
    isConversion: boolean
    /** The number that somebody has typed elsewhere and is to sign in with, and its SMS code if that still counts */
    phoneToRegister: { phone: string; code: string }
    /** The tab that the user saw last. Not read yet. */
    lastTabPage: 'index' | 'my' | 'collection'
    /** The address of another site's page on which the user signs a contract */
    'contract-open': string
    /** The address of another site's page that a system notice links to */
    'notice-link': string
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    account:
      | 'properties_login'
      | 'properties_check_phone_number'
      | 'properties_check_code'
      | 'properties_code_send'
      | 'properties_send_code'
      | 'properties_code_send_timer'
      | 'properties_enter_password'
      | 'properties_forget_password'
      | 'properties_number_not_correct'
      | 'properties_send_number_not_correct'
      | 'properties_number_number_not_correct'
      | 'user_agreement_and_privacy_policy'
      | 'user_agreement_and_privacy_policy_content'
      | 'homepage_bind_cell'
      | 'password_login'
      | 'password_login_re'
      | 'password_format'
      | 'password_invalid_re_input'
      | 'code_invalid_re_input'
      | 'properties_settings_pic'
      | 'properties_settings_name'
      | 'properties_settings_intro'
      | 'rename_desc'
      | 'properties_nickname_repeat'
      | 'properties_collection'
      | 'properties_post_history'
      | 'properties_notifications'
      | 'properties_help'
      | 'properties_settings'
      | 'properties_log'
      | 'properties_guest'
      | 'blacklist_title'
      | 'blacklist_release'
      | 'blacklist_released'
      | 'properties_settings_profile'
      | 'properties_settings_acc_security'
      | 'logout_acc'
      | 'logout_confirmation'
      | 'other_mistake_over'
      | 'properties_phone_number'
      | 'properties_password'
      | 'properties_password_tip'
      | 'password_change'
      | 'properties_acc_third_party'
      | 'unbind_weixin'
      | 'wechat_binded_failure'
      | 'qq_binded_failure'
      | 'phone_change_successful'
      | 'account_number_change_tip1'
      | 'account_number_change_tip2'
      | 'account_number_change_tip3'
      | 'account_number_change_tip4'
      | 'account_number_change_tip5'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/pages/feedback/error-feedback': { mainType: number; minorType: number; detail?: string }
    '/mine/attention/attentionH5': { type?: 1 }
    '/mine/about/about_desc': { type: number }
    '/pages/agreement/agreement': { type: number; first?: 1 }
    '/pages/login/login-password/forget-password': { phone: string; returnUrl?: string; other?: 1 }
    '/pages/login/login': {
      isBindPhone?: number
      noThird?: number
      firstOpen?: number
      isFromRetCode?: 1
      goBackPageUrl?: string
    }
    '/pages/login/login-password/login-password': { isFromLogin?: string }
    '/pages/login/complete-information/complete-information': { firstOpen?: string; next?: string }
    '/mine/safe/safe': { msg?: string }
    '/mine/safe/set_phone': { phone?: string; edit?: number; back?: 1 }
    '/mine/safe/set_password': { phone: string; realPhone?: string; has?: 1; other?: 1; back?: 1 }
    '/pages/preview/preview-web-view': { src?: string }
    '/mine/web_view/web_view': { url?: string; urlkey?: string; tag?: string; before?: string }
  }
}
