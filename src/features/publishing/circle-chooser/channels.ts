import { requestBody } from '@/core/client/requests'
import { groupSubjects } from '@/core/content/channels'

const OTHERS = '其他'

/** The channels of the community, and the circles that the user has joined. Nothing when they can't be loaded. */
export async function loadChannels() {
  const community = await requestBody('cmdQueryChannel', {})
  if (!community) return undefined
  const { channel_list = [], my_circle = [] } = community
  const sets = await requestBody('cmdGetSubjectSetList', {})
  const channels = groupSubjects(channel_list, sets?.list ?? [])
  for (const { groups } of channels) groups.sort((a, b) => Number(a.name === OTHERS) - Number(b.name === OTHERS))
  return { channels, myCircles: my_circle }
}
