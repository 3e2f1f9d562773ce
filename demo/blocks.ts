/*
 * Turns the plain text of an article into typed blocks, line by line, and picks the picture paths
 * out of the result. The first characters of a line decide its type, and a line without a known
 * mark becomes plain text.
 */
import type { Article } from './data/articles.ts'

interface Block {
  type: string
  content: string | string[]
  cover?: string
}

/**
 * The marks are two characters long with their space, which is why paragraph looks up and cuts off
 * just two.
 */
const KINDS: Record<string, string> = { '# ': 't_b', '> ': 't_quote' }

/** An article's text as the blocks that the app's editors write and its reader shows. */
export function blocksOf({ text, more }: Article): Block[] {
  const blocks: Block[] = []
  if (more?.video_id) blocks.push({ type: 'edu-video', content: more.video_id, cover: more.cover })
  for (const line of text.split('\n')) {
    // Neighbouring list lines share one block: "- a" and "- b" give a single t_u with two entries,
    // while another line between them starts a second list.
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

export const picturesOf = (article: Article) =>
  blocksOf(article).flatMap(({ type, content }) => (type === 'p_0' ? content : []))
