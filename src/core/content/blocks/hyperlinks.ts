import { getH5PageFullUrl } from '@/core/server/config'
import { isRegistered, push } from '@/kit/pages'
import { openUrl } from '@/kit/phone/device'

/** Makes a text inside a block a link to a web address or to a route of the app. */
export interface BlockLink {
  text: string
  href: string
}

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }

/** A text for use inside markup and its attributes. */
export const escapeMarkup = (text: string) => text.replace(/[&<>"']/g, (character) => ENTITIES[character] ?? '')

/** A block's text as markup: of all that looks like markup in it, only bold tags and "&nbsp;" count. */
export const escapeBlockText = (text: string) =>
  escapeMarkup(text)
    .replace(/&lt;(\/?b)&gt;/g, '<$1>')
    .replaceAll('&amp;nbsp;', '&nbsp;')

const isRoute = (href: string) => /^\/(?!\/)/.test(href)
const isWebAddress = (href: string) => /^https?:\/\//i.test(href)

/** A block's text as markup, with its links. */
export function insertHyperlink(text: string, links: BlockLink[] = []): string {
  const link = links.find((one) => one.text && text.includes(one.text) && (isRoute(one.href) || isWebAddress(one.href)))
  if (!link) return escapeBlockText(text)
  const start = text.indexOf(link.text)
  const before = insertHyperlink(text.slice(0, start), links)
  const after = insertHyperlink(text.slice(start + link.text.length), links)
  return `${before}<a href="${escapeMarkup(link.href)}">${escapeBlockText(link.text)}</a>${after}`
}

/** The items of a list as markup; `attributes` goes into every opening tag. */
export function makeTextLi(items: string[], links?: BlockLink[], attributes = ''): string {
  const tag = attributes ? `<li ${attributes}>` : '<li>'
  return items.map((item) => `${tag}${insertHyperlink(item, links)}</li>`).join('')
}

/** Follows a tapped link to a page of the app, which its web edition may have named, or to a web site. */
export function openHyperlink(href: string): boolean {
  const webRoot = getH5PageFullUrl('')
  const route = href.startsWith(webRoot) ? href.slice(webRoot.length) : href
  if (isRoute(route) && isRegistered(route)) push(route)
  else if (isWebAddress(href)) openUrl(href)
  else return false
  return true
}
