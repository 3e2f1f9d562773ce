import { eShareType } from '@/core/share/enums'
import type { ShareItem } from '@/core/share/share'
import { getTextById } from '@/core/tables/dataMgr'

/** What a channel says about a school. The two timelines show hardly more than the title, so that has to tell it all. */
export async function shareWording(name: string, { type }: Pick<ShareItem, 'type'>) {
  const desc = await getTextById('school_detail_share_content', name)
  if (type === eShareType.qZone) return { title: desc, desc: '来自Velmora' }
  return { title: type === eShareType.friends ? desc : name, desc }
}
