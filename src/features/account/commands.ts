import type { LoginResult } from '@/core/session/records'
import type { QQAccount } from '@/kit/phone/qq'

/** The carrier's token, which proves the number of the SIM card once. The channel is 1 on iOS and 2 elsewhere. */
export interface CarrierProof {
  token: string
  channel: number
}

/** Which notices reach the phone. A status is 0 for on and 1 for off. */
export interface PushStatus {
  push_notify_status: number
  list: { type: number; sub_type: number; status: number }[]
}

export interface ErrorReport {
  type: number
  target_type: string
  /** Whatever the opener has to say about the thing that is wrong */
  detail: Record<string, unknown>
  content: string
  phone: string
}

declare module '@/core/server/contract' {
  interface Commands {
    cmdLoginFromPage: Command<{ from_page: number }>
    /** Takes WeChat's one-time code. */
    weixinLogin: Command<{ code: string }, LoginResult>
    qqLogin: Command<QQAccount, LoginResult>
    thirdLogin: Command<{ code: string; channel: 3 | 4; param1: string; param2: string }, LoginResult>
    userOneClickCheck: Reading<CarrierProof, { need_verify: number }>
    userOneClickPassword: Command<CarrierProof & { password: string }>
    bindWX: Command<{ code: string }, { wx_nickname: string }>
    cancelBindWX: Command
    bindQQ: Command<QQAccount, { qq_nickname: string }>
    cancelBindQQ: Command<QQAccount>

    rename: Command<{ author_name: string }>
    modificationIntro: Command<{ personal_profile: string }>
    mySetIcon: Command<{ icon: string }>

    /** The answer is empty for a user who never chose. */
    queryPushStatus: Reading<Nothing, Partial<PushStatus>>
    updatePushStatus: Command<PushStatus>
    /** `operate` 0 releases the user, and 1 blocks again. */
    removeBlackList: Command<{ operate: Flag; target_uid: string }>
    errorFeedback: Command<ErrorReport>
  }
}
