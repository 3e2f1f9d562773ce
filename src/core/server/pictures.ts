import { type DomainTable, getAppConfigSync, spliceDomainUrl } from './config'

const addressOf = (key: keyof DomainTable) => getAppConfigSync()[key] ?? ''

/**
 * The full address of a stored picture, or of the default portrait when there is none; a missing badge is false.
 * The kind "icon" asks for the small copy, the kind "time" does so for pictures of goods.
 */
export function getUpImageFullUrl(path?: string | null, kind?: 'icon' | 'time'): string
export function getUpImageFullUrl(path: string | null | undefined, kind: 'badge'): string | false
export function getUpImageFullUrl(path?: string | null, kind?: 'icon' | 'time' | 'badge'): string | false {
  if (!path || path === 'string' || path === 'default')
    return kind === 'badge' ? false : addressOf('defaultPartraitUrl')
  if (path.length <= 4 || path.startsWith('http')) return path
  if (path.includes('resource')) return addressOf('contentBaseUrl') + path.replace('resource/', '')
  const isSmall = kind === 'icon' || (kind === 'time' && path.startsWith('shop_pic/'))
  return addressOf('upImageBaseUrl') + (isSmall && !path.includes('_icon') ? path.replace('.', '_icon.') : path)
}

export function getImageFullUrl(base: string, path: string): string {
  return path.startsWith('http') ? path : base + path
}

/** One of the app's own pictures that lie on the content server, such as "/static/vote.png". */
export function getCdnImageFullUrl(path: string): Promise<string> {
  return spliceDomainUrl('contentBaseUrl', `image${path}`)
}
