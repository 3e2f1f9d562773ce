import type { ChannelInfo, SubjectSet } from './records'

/** The subjects of a channel that belong to one subject set */
export interface SubjectGroup {
  name: string
  subjectIds: string[]
}

/** A channel of the community, as its menus show it */
export interface Channel {
  _id: string
  title: string
  isBySubject: boolean
  /** In the order in which their first subjects come */
  groups: SubjectGroup[]
}

const BY_SUBJECT = 1

/** Subjects of one set are one group, which stands under the first channel that has it. Those of no set are dropped. */
export function groupSubjects(channels: ChannelInfo[], sets: SubjectSet[]): Channel[] {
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
    return { _id, title, isBySubject: type === BY_SUBJECT, groups }
  })
}
