/*
 * Covers the way into the programme and up its levels: what a user sees before joining, the
 * signature that makes her a member, and a member's progress to the next level. Experience and
 * membership live in the members module; the handlers here check them and add the texts of the
 * programme.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { number, oneOf } from '../../../src/kit/check.ts'
import { fail, on } from '../../frame/commands.ts'
import { distributorOf } from '../bindings.ts'
import { EXPERIENCE_OF_AN_INVITED_USER, EXPERIENCE_OF_AN_ORDER } from '../experience.ts'
import {
  addMember,
  EXPERIENCE_TO_JOIN,
  experienceOf,
  isBanned,
  isDistributor,
  LEVEL_THRESHOLDS,
  levelOf,
  mayJoin,
  requireMember,
} from '../members.ts'
import { AGREEMENTS, INVITE_ACTIVITY, LEVEL_RULES, TOP_LEVEL_RULES } from './programme.ts'

const get_exp_param = {
  get_user_enable: 1,
  get_user_exp: EXPERIENCE_OF_AN_INVITED_USER,
  cost_get_enable: 1,
  cost_get_exp: EXPERIENCE_OF_AN_ORDER,
} as const

on('commonUserDistributorCenter', {}, ({ user: { uid, name, portrait, phone } }) => ({
  ...{ uid, name, phone, icon: portrait },
  ...{ cur_exp: experienceOf(uid), dis_exp: EXPERIENCE_TO_JOIN, get_exp_param },
  ...{ earning: 20, sub_earning: 5 },
  ...INVITE_ACTIVITY,
}))

/** A customer joins the team of her own distributor. Higher levels come by themselves. */
on('cmdSignAgreement', { auth: 2, takes: { level: number } }, ({ data, user: { uid } }) => {
  // The order decides the answer: a banned distributor hears that she has signed already. The ban
  // comes before mayJoin, which refuses banned users too and would hide the reason behind the
  // level code.
  if (isDistributor(uid)) fail(errorCode.ERR_DISTRIBUTOR_SIGN_ALREADY)
  if (isBanned(uid)) fail(errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN)
  if (data.level !== 0 || !mayJoin(uid)) fail(errorCode.ERR_DISTRIBUTOR_LEVEL_COULD_NOT_GET)
  // A user bound to nobody gets "" here and joins without an inviter.
  addMember(uid, distributorOf(uid))
})

on('getMarketCenterLevel', {}, ({ user }) => {
  const { uid } = requireMember(user)
  const level = levelOf(uid)
  // The level doubles as the index of the next threshold: 640 points are level 1, so next_exp is
  // 1000. At level 3 there is no entry, which gives next_exp 0 and full_exp 1.
  const next_exp = LEVEL_THRESHOLDS[level] ?? 0
  return {
    ...{ level, icon: user.portrait, cur_exp: experienceOf(uid), next_exp, full_exp: Number(!next_exp) },
    ...{ get_exp_param, rules: LEVEL_RULES, max_rules: TOP_LEVEL_RULES },
  }
})

/** In yuan, and above every goods */
const FILTER_BOUNDS = {
  price_max: 500,
  price_show_scale: 100,
  price_change_min_scale: 10,
  distribute_profit_max: 50,
  distribute_profit_show_scale: 10,
}

on('cmdShopGetParamUser', { takes: { type: oneOf('client_param', 'distributor_agreement_list') } }, ({ data }) => ({
  list: data.type === 'client_param' ? FILTER_BOUNDS : AGREEMENTS,
}))
