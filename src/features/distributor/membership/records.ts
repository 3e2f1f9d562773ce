import type { Flag } from '@/core/server/contract'
import type { InviteActivity } from '../records'

/** The ways to gain experience, each with whether it is on and its points */
export interface ExperienceWays {
  get_user_enable?: Flag
  get_user_exp?: number
  cost_get_enable?: Flag
  cost_get_exp?: number
}

/** A user who is on the way to becoming a distributor */
export interface DistributorCandidate extends InviteActivity {
  uid: string
  name: string
  icon: string
  phone: string
  cur_exp: number
  /** The experience that it takes */
  dis_exp: number
  /** In percent: the highest commission, and the highest bonus on the sales of a team member */
  earning: number
  sub_earning: number
  get_exp_param?: ExperienceWays
}

export interface MarketCenterLevel {
  level: number
  icon: string
  cur_exp: number
  next_exp: number
  /** The top level is reached. */
  full_exp: number
  get_exp_param?: ExperienceWays
  /** Content blocks as JSON: the rules below the top level, and at it */
  rules: string
  max_rules: string
}

export interface LevelAgreement {
  title: string
  /** Content blocks as JSON */
  content: string
}
