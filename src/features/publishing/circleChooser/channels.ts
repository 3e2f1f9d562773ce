import { requestBody } from '@/core/server/client'
import type { ChannelInfo, SubjectSet } from '../records'

export interface SubjectGroup {
  name: string
  subjectIds: string[]
}

export interface Channel {
  _id: string
  title: string
  /** The menu lists its groups. */
  isBySubject: boolean
  groups: SubjectGroup[]
}

const BY_SUBJECT = 1
const OTHERS = '其他'

/** The channels of the community, and the circles that the user has joined. Nothing when they can't be loaded. */
export async function loadChannels() {
  const community = await requestBody('cmdQueryChannel', {})
  if (!community) return undefined
  const { channel_list = [], my_circle = [] } = community
  const sets = await requestBody('cmdGetSubjectSetList', {})
  return { channels: groupSubjects(channel_list, sets?.list ?? []), myCircles: my_circle }
}

/** Subjects of one set are one group, which stands under the first channel that has it. */
function groupSubjects(channels: ChannelInfo[], sets: SubjectSet[]): Channel[] {
  const groupsByName = new Map<string, SubjectGroup>()
  return channels.map(({ _id, title, type, class_subject_list = [] }) => {
    const groups: SubjectGroup[] = []
    for (const subject of class_subject_list) {
      const name = sets.find(({ id }) => id === subject.subject_set_id)?.name
      if (!name) continue
      let group = groupsByName.get(name)
      if (!group) {
        group = { name, subjectIds: [] }
        groupsByName.set(name, group)
        groups.push(group)
      }
      group.subjectIds.push(subject._id)
    }
    groups.sort((a, b) => Number(a.name === OTHERS) - Number(b.name === OTHERS))
    return { _id, title, isBySubject: type === BY_SUBJECT, groups }
  })
}
