import { createVNode, type FunctionalComponent, h, inject, Text, type VNode } from 'vue'
import { controlOf } from './control'
import LongList from './LongList.vue'
import { inlineStyle } from './markup/inlineStyle'
import type { ElementNode, HtmlNode, TextNode } from './markup/parseMarkup'
import RichAudio from './RichAudio.vue'
import RichPicture from './RichPicture.vue'
import RichVideo from './RichVideo.vue'
import { type RichTextView, richTextView } from './view'

/** Draws parsed markup with elements of its own, which take over nothing but its texts, classes and styles. */
export const RichNodes: FunctionalComponent<{ nodes: HtmlNode[]; level: number }> = ({ nodes, level }) =>
  drawAll(nodes, level, inject(richTextView)!)

RichNodes.props = ['nodes', 'level']

/** More siblings than this are drawn step by step. */
const STEP = 200
/** Elements on this level stay empty. */
const DEEPEST = 11

const drawAll = (nodes: HtmlNode[], level: number, view: RichTextView): VNode[] =>
  nodes.length > STEP ? [drawInSteps(nodes, level)] : nodes.map((node, index) => draw(node, index, level, view))

const drawInSteps = (nodes: HtmlNode[], level: number) =>
  h(
    LongList,
    { nodes, stepSize: STEP },
    { default: ({ step }: { step: HtmlNode[] }) => h(RichNodes, { nodes: step, level }) },
  )

function draw(node: HtmlNode, key: number, level: number, view: RichTextView): VNode {
  if (node.node === 'text') return drawText(node, key)
  switch (node.tag) {
    case 'br':
      return h('br', { key })
    case 'img':
      return h(RichPicture, { key: `${key} ${node.attr.src}`, node })
    case 'video':
      return h(RichVideo, { key, node })
    case 'audio':
      return h(RichAudio, { key, node })
    case 'table':
      return h('div', { key, class: 'table' }, h('table', looks(node), drawAll(node.nodes, 1, view)))
    default:
      return drawBox(node, key, level, view)
  }
}

/** Browsers take minutes to lay out a text of a million characters, but not to lay out a part that is in view. */
const PARTS = /.{1,10000}/gsu
const PART = 'content-visibility:auto;contain-intrinsic-height:auto 9000px'

function drawText({ text }: TextNode, key: number) {
  const parts = text.match(PARTS) ?? []
  if (parts.length < 2) return createVNode(Text, { key }, text)
  return h(
    'div',
    { key },
    parts.map((part) => h('div', { style: PART }, part)),
  )
}

/** What isn't here is drawn as a span. */
const BOXES = new Set(
  (
    'a address article aside b big blockquote button caption center cite code dd del div dl dt em figcaption figure footer ' +
    'h1 h2 h3 h4 h5 h6 header hr i ins li main mark ol p pre s section small strike strong sub sup ' +
    'tbody td tfoot th thead tr u ul'
  ).split(' '),
)

function drawBox(node: ElementNode, key: number, level: number, view: RichTextView) {
  const { href, colspan, rowspan } = node.attr
  const isLink = href && view.takesTaps() && (node.tag === 'a' || level === 0)
  const control = isLink ? controlOf('link', (event) => view.navigate(href, event)) : {}
  const children = level < DEEPEST ? drawAll(node.nodes, level + 1, view) : []
  return h(BOXES.has(node.tag) ? node.tag : 'span', { key, ...looks(node), colspan, rowspan, ...control }, children)
}

const looks = ({ classStr, styleStr }: ElementNode) => ({
  class: classStr || undefined,
  style: styleStr ? inlineStyle(styleStr) : undefined,
})
