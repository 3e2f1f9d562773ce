/*
 * Builds what is shared for a circle, giving title and picture under both sets of field names.
 */
import { getUpImageFullUrl } from '@/core/server/pictures'
import type { ShareData } from '@/core/share/share'
import type { CircleTop } from './commands'

export function circleShareData(id: string, name: string, circle?: CircleTop): ShareData {
  // Without a loaded circle both are empty; the path needs only id and name.
  const { title = '', icon = '' } = circle ?? {}
  const imageUrl = getUpImageFullUrl(icon)
  return {
    path: `/community/post/circle-detail?share=1&category=${id}&categoryName=${name}`,
    title: `我在Velmora社区：${title}`,
    desc: '在这里发现更多在线教育精彩内容',
    imageUrl,
    title2: title,
    imageUrl2: imageUrl,
  }
}
