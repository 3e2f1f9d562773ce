import { requestBody } from '@/core/client/requests'
import { type Channel, groupSubjects } from '@/core/content/channels'
import type { ChannelInfo, SubjectSet } from '@/core/content/records'

const OTHERS = '其他'

/** The channels of the community, and the circles that the user has joined. Nothing when they can't be loaded. */
export async function loadCommunity() {
  const community = await requestBody('cmdQueryChannel', {})
  return community && { channels: community.channel_list ?? [], myCircles: community.my_circle ?? [] }
}

/** By them the subjects of a channel are grouped. */
export const loadSubjectSets = async () => (await requestBody('cmdGetSubjectSetList', {}))?.list

export function channelsOf(list: ChannelInfo[], sets: SubjectSet[]): Channel[] {
  const channels = groupSubjects(list, sets)
  for (const { groups } of channels) groups.sort((a, b) => Number(a.name === OTHERS) - Number(b.name === OTHERS))
  return channels
}
