export interface Warning {
  title?: string
  content: string
  /** A tick stands in place of the warning sign. */
  isGoodNews?: boolean
  /** Runs when the user has read it. */
  next?: () => void
}

export const NO_SUBMISSION_LEFT: Warning = { content: '今日提交认证的次数已经用完，请明天再来吧！' }
