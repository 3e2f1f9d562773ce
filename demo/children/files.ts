/*
 * Lists, adds, changes and removes a parent's children and chooses the default among them, all in
 * the array `user.children`. A command that names an existing child first passes `ownChild`, which
 * ends it when the user has no such child. Removing a child and choosing a default meet in
 * `makeDefault`, which sets the flags and the order.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { ChildInfo } from '../../src/core/session/records.ts'
import { RELATIONS, STAGES } from '../../src/features/children/files/stages.ts'
import { boolean, number, text, textOrNumber } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { moderate } from '../publishing/writing.ts'
import { forgetMeasurements, ownChild } from './measurements.ts'

/**
 * The id given out last; it is raised before use, so the first new child gets 5001.
 */
const ids = kept('childIds', () => ({ last: 5000 }))

const CHILD = {
  id: text,
  avatar: text,
  nickname: text,
  birthday: number,
  sex: number,
  relation: text,
  province: text,
  city: text,
  district: text,
  address_id: text,
  stage: text,
}

on('toolsBadyList', {}, ({ user }) => ({ children: user.children }))

// Everything that can fail comes before the first write, so a refused edit changes nothing.
on('toolsBadyEdit', { auth: 1, takes: CHILD }, ({ data, user }) => {
  const { id, avatar, nickname, birthday, sex, relation, province, city, district, address_id, stage } = data
  const child = id ? ownChild(user, id) : undefined
  const isSound = nickname && [1, 2].includes(sex) && RELATIONS.includes(relation) && STAGES.includes(stage)
  if (!isSound) fail(errorCode.ERR_MSG_PARAM)
  moderate(nickname)
  // The edited child is left out of the comparison, so it can keep its nickname while other fields
  // change.
  if (user.children.some((other) => other !== child && other.nickname === nickname)) fail(errorCode.ERR_DOUBLE_NAME)

  // Neither `id` nor `is_default` is among these, so an edit leaves both as they are.
  const fields = { avatar, nickname, birthday, sex, relation, province, city, district, address_id, stage }
  if (child) Object.assign(child, fields)
  else user.children.push({ ...fields, id: String(++ids().last), is_default: user.children.length === 0 })
})

on('toolsBadyRemove', { auth: 1, takes: { id: textOrNumber } }, ({ data, user }) => {
  const child = ownChild(user, data.id)
  user.children = user.children.filter((other) => other !== child)
  forgetMeasurements(child)
  // The first of the remaining children takes over; when none remain, there is nothing to mark.
  if (child.is_default) makeDefault(user, user.children[0])
})

on('toolsBabySetDefault', { auth: 1, takes: { child_id: textOrNumber, is_default: boolean } }, ({ data, user }) => {
  const child = ownChild(user, data.child_id)
  if (data.is_default) makeDefault(user, child)
  else child.is_default = false
})

/** The app turns longer lists round. */
const LONGEST_SHOWN_AS_SENT = 4

/** The default child is listed first, so the tools begin with it, unless the app would then show it last. */
function makeDefault(user: User, chosen?: ChildInfo) {
  // Setting the flag on all of them also clears the former default.
  for (const child of user.children) child.is_default = child === chosen
  if (user.children.length > LONGEST_SHOWN_AS_SENT) return
  // The sort is stable, so the other children keep their order behind the default.
  user.children.sort((one, other) => Number(other.is_default) - Number(one.is_default))
}
