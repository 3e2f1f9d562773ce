/*
 * Lists, searches and recommends circles, and lets users follow, leave and reorder them. The
 * circles themselves are fixed data; what changes is the user's membership, which holds a place
 * for each followed circle.
 */
import { listOf, onOff, text } from '../../src/kit/check.ts'
import { channels } from '../feed/channels.ts'
import { on } from '../frame/commands.ts'
import { circles, subjectSets, subjects } from './circles.ts'
import { circlesOf, existingCircle, join, leave, membership } from './memberships.ts'

// `circlesOf` builds a new array, so sorting it here does not touch the order in which the circles
// were followed.
on('cmdQueryChannel', {}, ({ user }) => ({
  channel_list: channels.map(({ id, title }) => ({
    _id: String(id),
    title,
    type: subjects[id] ? 1 : 0,
    class_subject_list: subjects[id],
  })),
  my_circle: circlesOf(user.uid).sort((a, b) => a.index - b.index),
}))

on('cmdGetSubjectSetList', {}, () => ({ list: subjectSets }))

const QUERY = { class_type: listOf(text), dist_id: listOf(text), search_key: text }

on('cmdSelectCircle', { takes: QUERY }, ({ data }) => {
  // An empty filter lets every value through.
  const fits = (values: string[], value: string) => !values.length || values.includes(value)
  const found = circles.filter(
    ({ title, dist_id, class_type }) =>
      title.includes(data.search_key) && fits(data.dist_id, dist_id) && fits(data.class_type, class_type),
  )
  return { circle_list: found }
})

on('cmdQueryCircle1', {}, () => ({ circle_list: circles }))

/**
 * The id of a followed circle joins user and circle, as in 10001-c102. The command that reorders
 * circles expects this form, not the bare circle id.
 */
const entryId = (uid: string, circleId: string) => `${uid}-${circleId}`

on('cmdQueryMyCircle', {}, ({ user }) => ({
  circle_list: circlesOf(user.uid).map(({ _id, title, icon, index }) => ({
    _id: entryId(user.uid, _id),
    circle_id: _id,
    name: title,
    inco: icon,
    index,
  })),
}))

/** Circles that the list leaves out come last. */
on('cmdSetMyCircleIndex', { auth: 1, takes: { circle_id_list: listOf(text) } }, ({ data, user }) => {
  const order = data.circle_id_list
  const { places } = membership(user.uid)
  // With three ids sent, the listed circles get the places 1 to 3. A missing one gives -1 + 1 = 0,
  // which falls through to 4, a place that all missing ones share.
  for (const id of places.keys()) places.set(id, order.indexOf(entryId(user.uid, id)) + 1 || order.length + 1)
})

export const RECOMMENDED = [
  'c107',
  'c102',
  'c103',
  'c101',
  'c113',
  'c110',
  'c105',
  'c106',
  'c120',
  'c104',
  'c117',
  'c108',
]

on('cmdRecommendCircle', {}, () => ({ recommend_list: RECOMMENDED.map(existingCircle) }))

on('cmdEnterCommunity', { auth: 1 }, ({ user }) => {
  membership(user.uid).hasEntered = true
})

for (const name of ['cmdLikeCircle', 'likeCirle'] as const) {
  on(name, { auth: 1, takes: { circle_id_list: listOf(text), status: onOff } }, ({ data, user }) => {
    const change = data.status ? join : leave
    // All ids are resolved before the first change, so one unknown id leaves the memberships as
    // they were.
    for (const circle of data.circle_id_list.map(existingCircle)) change(user.uid, circle)
  })
}
