import { getUpImageFullUrl } from '@/core/format/pictures'
import { EasyShare, type ShareData, type ShareItem } from '@/core/share/share'
import { getH5PageFullUrl } from '@/core/share/shareLinks'
import type { CircleTop } from './commands'

export function circleShareData(id: string, name: string, circle?: CircleTop): ShareData {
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

export const shareCircle = ({ type }: ShareItem, { title, desc, imageUrl, path }: ShareData) =>
  EasyShare({ type }, title, desc, imageUrl, getH5PageFullUrl(path))
