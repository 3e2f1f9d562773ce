import { checkRsp, command, sendRequest } from '@/core/server/client'

export interface CircleInfo {
  _id: string
  title: string
  /** The stored path */
  icon: string
  /** Its channel */
  dist_id: string
  /** The education app that it is about, '' without one */
  app_id: string
}

interface ChannelInfo {
  _id: string
  title: string
  type: number
  class_subject_list?: { _id: string; name: string; subject_set_id: string }[]
}

interface SubjectSet {
  id: string
  name: string
}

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
  const request = sendRequest<{ channel_list?: ChannelInfo[]; my_circle?: CircleInfo[] }>(command.cmdQueryChannel)
  const response = await request.catch(() => null)
  if (!checkRsp(response?.data)) return null
  const { channel_list = [], my_circle = [] } = response.data.body
  return { channels: groupSubjects(channel_list, await loadSubjectSets()), myCircles: my_circle }
}

async function loadSubjectSets() {
  const response = await sendRequest<{ list: SubjectSet[] }>(command.cmdGetSubjectSetList).catch(() => null)
  return checkRsp(response?.data) ? response.data.body.list : []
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
