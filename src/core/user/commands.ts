import type {
  ChildInfo,
  Credentials,
  LoginResult,
  PendingBinding,
  PhoneCheck,
  PublicProfile,
  SeenMarks,
  UserProfile,
  WeChatIdentity,
} from '@/core/session/records'

interface PhoneProof {
  phone: string
  verify_code: string
}

/** What WeChat hands over when the user agrees. Only the server can read it. */
interface WeChatProof {
  code: string
  encryptedData: string
  iv: string
}

interface VisitorOrigin {
  device_id: string
  source: number
  share_uid: string
  attribution: number
  from_distributor_invite?: 1
}

/** A profile with private fields has all of them. */
type OthersProfile = PublicProfile & { [Field in Exclude<keyof UserProfile, keyof PublicProfile>]?: undefined }

// Passwords travel as their digest.
declare module '@/core/server/contract' {
  interface Commands {
    userVisitorReg: Command<VisitorOrigin, LoginResult>
    reg: Command<PhoneProof & { device_id: string; attribution: number }, LoginResult>
    loginByPwd: Command<{ phone: string; password: string }, LoginResult>
    forgetpwd: Command<PhoneProof & { new_password: string }, LoginResult>
    /** `channel` is 1 on an iPhone, else 2. */
    userOneClickLogin: Command<{ token: string; channel: number; attribution: number }, LoginResult>
    thirdLoginMiniOfficial: Command<WeChatProof & { userInfo?: object }, LoginResult>
    bindPhoneMini: Command<WeChatProof, LoginResult>
    /** Answers credentials when the WeChat account signs in another user than the current one. */
    thirdEduGhVip: Command<
      { code: string; extra: Nothing },
      { extra: WeChatIdentity } & Partial<Credentials>,
      PendingBinding
    >
    thirdWeixinForceBind: Command<{ tmp_id: string }>
    /** Whether the user follows the app's WeChat account */
    thirdEduGhFocus: Reading<Nothing, { is_focus: Flag }>

    /** The user's own profile for the `author_id` '' or their own, else the public one. */
    myInfo: Reading<{ author_id: string } & SeenMarks, UserProfile | OthersProfile>
    toolsBadyList: Reading<Nothing, { children: ChildInfo[] }>
    modifyPhone: Command<PhoneProof & { device_id: string }, Pick<LoginResult, 'token' | 'be_invited_reward_list'>>
    modifyPassword: Command<{ password: string; verify_code: string }, { token: string }>
    myVerifyPhone: Command<{ phone: string; is_certify: Flag }, Partial<PhoneCheck>, PhoneCheck>
    /** Where push messages go; '' ends them. */
    updateUserPushNotifyId: Command<{ cid: string }>
    cmdOpenAppFirst: Command

    checkIsDistrobitor: Reading<Nothing, { is_dis: number; can_up_dis: number }>
    cmdMarketShareRegUser: Command<{ item_id: string; page_id: string; page_type: number; share_uid: string }>
  }
}
