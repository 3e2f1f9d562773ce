import { listOf, text } from '../../src/kit/check.ts'
import { isCast } from '../account/users.ts'
import { channels } from '../feed/channels.ts'
import { on } from '../frame/commands.ts'
import { circles, subjectSets, subjects } from './circles.ts'

const JOINED = ['c102', 'c103', 'c107']

on('cmdQueryChannel', {}, ({ user }) => ({
  channel_list: channels.map(({ id, title }) => ({
    _id: String(id),
    title,
    type: subjects[id] ? 1 : 0,
    class_subject_list: subjects[id],
  })),
  my_circle: isCast(user.uid) ? circles.filter(({ _id }) => JOINED.includes(_id)) : [],
}))

on('cmdGetSubjectSetList', {}, () => ({ list: subjectSets }))

const QUERY = { class_type: listOf(text), dist_id: listOf(text), search_key: text }

on('cmdSelectCircle', { takes: QUERY }, ({ data }) => {
  const fits = (values: string[], value: string) => !values.length || values.includes(value)
  const found = circles.filter(
    ({ title, dist_id, subject_id }) =>
      title.includes(data.search_key) && fits(data.dist_id, dist_id) && fits(data.class_type, subject_id),
  )
  return { circle_list: found }
})
