import { pictureMarkup } from '@/core/content/blocks/blockMarkup'
import { getTextByIdFamily } from '@/core/tables/dataMgr'
import { type FamLessonItem, itemsOfType, itemType, type TextItem } from '../records'
import { type LinkContext, linksMarkup, linkTexts } from './lessonLinks'

export interface Lesson extends FamLessonItem {
  /** Its whole text, with pictures and links */
  htmlContent: string
}

/** The lessons among the items, ready to be shown. Without a context their links are plain text, which needs no server. */
export function getLinkText(items: FamLessonItem[], context?: LinkContext): Promise<Lesson[]> {
  return Promise.all(
    itemsOfType(items, itemType.lesson).map(async (lesson) => {
      const texts = await Promise.all(lesson.content_list.map((item) => getUrlRich(item, context)))
      return { ...lesson, htmlContent: paragraphsMarkup(texts) }
    }),
  )
}

/** Paragraphs and pictures as one text for the rich-text view. */
export const paragraphsMarkup = (items: TextItem[]) => items.map(markupOf).join('')

const isPicture = ({ is_picture, is_mid }: TextItem) => is_picture === 1 && is_mid !== 1

function markupOf(item: TextItem) {
  if (isPicture(item)) return pictureMarkup(item.text)
  if (item.is_mid === 1) return `<p style="white-space:pre-wrap;text-align:center">${item.text}</p>`
  return item.is_picture === 0 ? `<p style="white-space:pre-wrap">${item.text}</p>` : item.text
}

async function getUrlRich(item: TextItem, context?: LinkContext): Promise<TextItem> {
  if (isPicture(item)) return item
  const { richtext = [] } = item
  const links = context ? await linksMarkup(richtext, context) : linkTexts(richtext)
  return { ...item, text: await getTextByIdFamily(item.text, links) }
}
