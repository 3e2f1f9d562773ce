import { type Node, Schema } from 'prosemirror-model'
import type { EditorContentItem } from '../drafts/contentBlocks'

export type Medium = Exclude<EditorContentItem, { type: 'text' }>

// A line of text stands before, between and behind media, so that the caret always has a place in text: keyboards lose
// words when they have to write beside something that is no text.
const schema = new Schema({
  nodes: {
    doc: { content: 'line+ (medium line+)*' },
    line: { content: 'text*', parseDOM: [{ tag: 'p' }], toDOM: () => ['p', 0] },
    medium: { attrs: { item: {} }, selectable: false, toDOM: (node) => ['img', { src: pictureOf(mediumOf(node)) }] },
    text: {},
  },
})

const toLine = (text: string) => schema.node('line', null, text ? schema.text(text) : undefined)

export const toLines = (text: string) => text.split(/\r\n?|\n/).map(toLine)
export const toMedium = (item: Medium) => schema.node('medium', { item: { ...item } })
export const mediumOf = (node: Node): Medium => node.attrs.item

/** The address of the picture that stands for a medium */
export function pictureOf(medium: Medium): string {
  if (medium.type === 'image') return medium.data
  return medium.type === 'video' ? medium.tempCover : medium.voteCover
}

const isLine = (node?: Node) => node?.type === schema.nodes.line

export function toDocument(items: EditorContentItem[]): Node {
  const nodes: Node[] = []
  const endWithLine = () => isLine(nodes.at(-1)) || nodes.push(toLine(''))
  for (const item of items) {
    if (item.type === 'text') nodes.push(...toLines(item.data))
    else if (endWithLine()) nodes.push(toMedium(item))
  }
  endWithLine()
  return schema.node('doc', null, nodes)
}

/** Text and media in turn; the first and the last item are always text. */
export function toItems(document: Node): EditorContentItem[] {
  const items: EditorContentItem[] = []
  document.forEach((node) => {
    const last = items.at(-1)
    if (!isLine(node)) items.push({ ...mediumOf(node) })
    else if (last?.type === 'text') last.data += `\n${node.textContent}`
    else items.push({ type: 'text', data: node.textContent })
  })
  return items
}

/** The characters of the text. Each line and each medium but the last ends with a line break, which counts. */
export const lengthOf = (document: Node) => document.textContent.length + document.childCount - 1
