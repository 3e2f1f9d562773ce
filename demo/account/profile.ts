/*
 * Answers profile requests and changes the name, introduction, picture, phone and password.
 * `publicProfile` holds what others see, and `ownProfile` adds money, coupons, prompts and account
 * details to it. The editing commands write straight to the stored user object, so checks that can
 * fail come before the assignment.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { onOff, optional, text } from '../../src/kit/check.ts'
import { GIFT_PRICE } from '../activities/gifts.ts'
import { couponFigures } from '../cart/coupons.ts'
import { membership } from '../circles/memberships.ts'
import { parameters } from '../core/tables/parameters.ts'
import { memberFigures } from '../distributor/members.ts'
import { fail, on } from '../frame/commands.ts'
import { dailyAllowance } from '../frame/dailyAllowance.ts'
import { browseTimesOf } from '../lessons/browseTimes.ts'
import { promptsOf, resetPrompts } from '../people/notices/store.ts'
import { pageFigures } from '../people/person/profile.ts'
import { authorInfo } from '../people/social.ts'
import { moderate } from '../publishing/writing.ts'
import { workCounts } from '../reading/threads.ts'
import { clearMarks, purseOf } from '../wallet/purse.ts'
import { passwordOf, signIn } from './login.ts'
import { qqNameOf } from './qq.ts'
import { useCode } from './sms.ts'
import { allUsers, belongsToOther, maskedPhone, type User, userById } from './users.ts'

/**
 * The pattern is not anchored: a name is refused if one of these words occurs anywhere in it.
 */
const FORBIDDEN_NAMES = /管理员|官方|客服|赌博/
const REAL_NAME_CHECKS = 3

const publicProfile = (user: User) => ({
  ...authorInfo(user),
  ...workCounts(user.uid),
  ...pageFigures(user.uid),
  personal_profile: user.profile,
})

/**
 * Order matters in these spreads: the counts taken with `isOwn` replace those from the public
 * profile. The phone fields depend on the level and not on the stored number, so a level 1 user
 * gets empty ones even with a phone on record.
 */
const ownProfile = (user: User) => ({
  ...publicProfile(user),
  ...workCounts(user.uid, { isOwn: true }),
  ...purseOf(user.uid),
  ...couponFigures(user.uid),
  ...promptsOf(user.uid),
  children: user.children,
  browse_famedu_class_list: browseTimesOf(user.uid),
  ...memberFigures(user.uid),
  is_customer: Number(user.role === 'staff'),
  gift: { price: GIFT_PRICE },
  has_password: Boolean(user.password),
  telephone: user.level === 2 ? maskedPhone(user.phone) : '',
  real_phone: user.level === 2 ? user.phone : '',
  wx_nickname: user.wechat,
  qq_nickname: qqNameOf(user),
  is_certification: Number(Boolean(user.realName)),
  is_phone_edit: 1,
  enter_community: Number(membership(user.uid).hasEntered),
})

const SEEN_MARKS = {
  is_balance_reset: optional(onOff),
  is_gold_reset: optional(onOff),
  is_prompt_reset: optional(onOff),
}

on('myInfo', { takes: { author_id: text, ...SEEN_MARKS } }, ({ data, user }) => {
  // An empty author id asks for one's own profile, just as one's own uid does.
  const isOwn = !data.author_id || data.author_id === user.uid
  if (!isOwn) return publicProfile(userById(data.author_id) ?? fail(errorCode.ERR_USER_NOT_EXIST))
  // The profile is put together before the marks are cleared, so this answer still carries the
  // figures that the reset is about to change.
  const profile = ownProfile(user)
  clearMarks(user.uid, data)
  if (data.is_prompt_reset) resetPrompts(user.uid)
  return profile
})

on('rename', { auth: 1, posting: true, takes: { author_name: text } }, ({ data, user }) => {
  const name = data.author_name
  if (name.length > parameters.NICKNAME_MAX_LENGTH) fail(errorCode.ERR_NAME_LEN_OVER)
  // The plus sign also turns away an empty name.
  if (!/^[A-Za-z0-9\u4e00-\u9fa5]+$/.test(name) || FORBIDDEN_NAMES.test(name)) fail(errorCode.ERR_NAME_FORBID_WORD)
  moderate(name)
  // The user is left out of the comparison, so saving an unchanged name is no duplicate.
  if (allUsers().some((other) => other !== user && other.name === name)) fail(errorCode.ERR_DOUBLE_NAME)
  user.name = name
})

on('modificationIntro', { auth: 1, posting: true, takes: { personal_profile: text } }, ({ data, user }) => {
  if (data.personal_profile.length > parameters.INTRO_MAX_LENGTH) fail(errorCode.PERSONAL_PROFILE_LIMIT_LEN_OVER)
  moderate(data.personal_profile)
  user.profile = data.personal_profile
})

/** Takes the stored path or the full address of an uploaded picture. */
on('mySetIcon', { auth: 1, posting: true, takes: { icon: text } }, ({ data, user }) => {
  // A full address loses everything up to and including `/cdn/`, leaving for example
  // `demo/portrait/u4.svg`. A stored path does not match and stays as it is.
  user.portrait = data.icon.replace(/^https?:\/\/[^/]+\/cdn\//, '')
})

on('modifyPhone', { auth: 1, takes: { phone: text, verify_code: text } }, ({ data, user }) => {
  // Checked before the code is used up, so a number that is taken costs no code. The user's own
  // number passes.
  if (belongsToOther(data.phone, user)) fail(errorCode.ERR_PHONE_REPEAT)
  useCode(data.phone, data.verify_code)
  // A token ends in the user's level, so a rise from 1 to 2 calls for a new one.
  return signIn(Object.assign(user, { phone: data.phone, level: 2 }))
})

const realNameChecks = dailyAllowance('realNameChecks', REAL_NAME_CHECKS)

/** A demo rule: numbers that end in 4 belong to somebody else. */
on('myVerifyPhone', { auth: 1, takes: { phone: text, is_certify: onOff } }, ({ data, user }) => {
  if (belongsToOther(data.phone, user)) fail(errorCode.ERR_PHONE_REPEAT)
  // Without certification only the ownership of the number is checked, and no daily check is
  // spent.
  if (!data.is_certify) return {}
  const checks = realNameChecks(user.uid)
  // A function, because the count must be read after it was lowered: with 3 left, a check reports
  // 2. The name keeps its first character, so 乔玉兰 becomes 乔**.
  const body = () => ({ verify_result_count: checks.left, real_name: user.realName.replace(/(?!^)./g, '*') })
  if (checks.left === 0) fail(errorCode.ERR_OVER_VERIFY_PHONE_TIMES, body())
  // Lowered before the verdict, so a failed check costs one as well.
  checks.left--
  return data.phone.endsWith('4') ? fail(errorCode.ERR_VERIFY_PHONE_FAILED, body()) : body()
})

on('modifyPassword', { auth: 2, takes: { password: text, verify_code: text } }, ({ data, user }) => {
  const password = passwordOf(data.password)
  useCode(user.phone, data.verify_code)
  user.password = password
  return { token: signIn(user).token }
})
