/*
 * Keeps one invitation for each phone number and credits the inviter when the number gets an
 * account. cmdInviteDownload stores the invitation, acceptInvitation later marks it with the new
 * uid and tells the listeners, and inviterOf finds it by that mark. The remaining commands answer
 * what the invitation pages show.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eStencilId } from '../../src/core/user/enums.ts'
import { number, optional, text } from '../../src/kit/check.ts'
import { type User, userById, userByPhone } from '../account/users.ts'
import { NEW_USER_COUPON } from '../cart/coupons.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'

interface Invitation {
  inviter: string
  /** What the invited person was reading; "" for nothing */
  pageId: string
  /** The account that the number has registered since */
  uid?: string
}

/** By the invited number */
const invitations = kept('invitations', () => new Map<string, Invitation>())

type Listener = (inviter: string, friend: User, pageId: string) => void

const listeners: Listener[] = []

/**
 * Listeners run inside acceptInvitation, in the order they were added, and can't be removed.
 */
export const onInvitationAccepted = (listener: Listener) => void listeners.push(listener)

/** Ties a new account to whoever has invited its number. */
export function acceptInvitation(user: User) {
  const invitation = invitations().get(user.phone)
  // A uid that is already set means the invitation is used up, so the listeners hear of it once at
  // most.
  if (!invitation || invitation.uid) return
  // Set before the listeners run, so that inviterOf already answers for this user when they ask.
  invitation.uid = user.uid
  for (const listener of listeners) listener(invitation.inviter, user, invitation.pageId)
}

/**
 * The map is keyed by phone number, so finding a uid means going through the values. Undefined if
 * nobody invited the user.
 */
export const inviterOf = (uid: string) => [...invitations().values()].find((one) => one.uid === uid)?.inviter

/**
 * Eleven digits, the first a 1 and the second from 3 to 9: 13911112222 is handed back unchanged,
 * 12345 fails.
 */
const validPhone = (phone: string) => (/^1[3-9]\d{9}$/.test(phone) ? phone : fail(errorCode.ERR_INVALID_PHONE))

on('activityNewsTaskCoupon', {}, () => ({ coupon: { value: NEW_USER_COUPON } }))

on('cmdActivityQuery', { takes: { sub_type: number } }, ({ data }) => ({
  data: data.sub_type === eStencilId.invitation_task ? { share_page_tip: '邀请您领取新人优惠券' } : null,
}))

on('cmdIsHavePhoneUser', { takes: { phone: text } }, ({ data }) => ({
  haved: Boolean(userByPhone(validPhone(data.phone))),
}))

on('cmdInviteDownload', { takes: { phone: text, user_id: text, page_id: optional(text) } }, ({ data }) => {
  const phone = validPhone(data.phone)
  if (!userById(data.user_id)) fail(errorCode.ERR_NOT_FOUND_USER)
  // The first inviter keeps the number, also after it has registered.
  if (invitations().has(phone)) fail(errorCode.ERR_HAVE_INVITE_DOWNLOAD)
  invitations().set(phone, { inviter: data.user_id, pageId: data.page_id ?? '' })
})
