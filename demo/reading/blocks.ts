import type { Thumbnail } from '../../src/core/content/records.ts'
import type { Article } from './data/articles.ts'

interface Block {
  type: string
  content: string | string[]
  cover?: string
}

const KINDS: Record<string, string> = { '# ': 't_b', '> ': 't_quote' }

/** An article's text as the blocks that the app's editors write and its reader shows. */
export function blocksOf({ text, contentHtml, more }: Pick<Article, 'text' | 'contentHtml' | 'more'>): Block[] {
  if (contentHtml) return JSON.parse(contentHtml)
  const blocks: Block[] = []
  if (more?.video_id) blocks.push({ type: 'edu-video', content: more.video_id, cover: more.cover })
  for (const line of text.split('\n')) {
    const last = blocks.at(-1)
    if (line.startsWith('@')) blocks.push({ type: 'p_0', content: `demo/article/${line.slice(1)}.svg` })
    else if (!line.startsWith('- ')) blocks.push(paragraph(line))
    else if (last?.type === 't_u') last.content = [...last.content, line.slice(2)]
    else blocks.push({ type: 't_u', content: [line.slice(2)] })
  }
  return blocks
}

function paragraph(line: string): Block {
  const type = KINDS[line.slice(0, 2)]
  return type ? { type, content: line.slice(2) } : { type: 't_0', content: line }
}

/** The pictures of an article and the covers of the videos in its text, as lists show them. */
export const picturesOf = (article: Article) =>
  blocksOf(article).flatMap(({ type, content, cover = '' }): Thumbnail | Thumbnail[] => {
    if (type === 'edu-video' && article.contentHtml) return { type: 'video', url: cover }
    return type === 'p_0' ? content : []
  })
