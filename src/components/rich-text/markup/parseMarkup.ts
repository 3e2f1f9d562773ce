import { type StartTag, tokensOf } from './tokens'

export interface TextNode {
  node: 'text'
  text: string
}

export interface ElementNode {
  node: 'element'
  tag: string
  /** Only those that a view reads; `src` is empty where the markup gives none, or none that is safe. */
  attr: { src: string; [name: string]: string | undefined }
  classStr: string
  styleStr: string
  nodes: HtmlNode[]
}

export type HtmlNode = ElementNode | TextNode

/** Called with each element before and after its content and with each text. What they change is shown. */
export interface ParseHooks {
  start?(node: ElementNode): void
  end?(node: ElementNode): void
  chars?(node: TextNode): void
}

/** The tree of the markup, without scripts and the like, and the pictures in it. `domain` completes their addresses. */
export function parseMarkup(markup: string, hooks: ParseHooks = {}, domain = '') {
  const tree = new Tree(hooks, domain)
  for (const token of tokensOf(markup)) {
    if ('text' in token) tree.text(token.text)
    else if ('end' in token) tree.end(token.end)
    else tree.start(token)
  }
  return tree.finish()
}

const EMPTY = new Set('area br col embed hr img input link meta source track wbr'.split(' '))
const CELLS = ['td', 'th']

/** Start tags that end an open element whose end tag was forgotten, unless a container was opened since */
const FORGOTTEN_ENDS = new Map<string, [kinds: string[], containers: string[]]>([
  ['p', [['p'], ['div', 'section', 'blockquote', 'li', ...CELLS]]],
  ['li', [['li'], ['ul', 'ol']]],
  ['tr', [['tr'], ['table']]],
  ['td', [CELLS, ['tr', 'table']]],
  ['th', [CELLS, ['tr', 'table']]],
])

/** What is nested deeper stands side by side, so that no tree is too deep to walk through. */
const DEEPEST = 100

class Tree {
  private readonly root = elementOf({ start: '', attributes: [] })
  private readonly open = [this.root]
  private readonly pictures: ElementNode[] = []

  constructor(
    private readonly hooks: ParseHooks,
    private readonly domain: string,
  ) {}

  text(text: string) {
    const node: TextNode = { node: 'text', text }
    this.hooks.chars?.(node)
    this.open.at(-1)?.nodes.push(node)
  }

  start(tag: StartTag) {
    const forgotten = FORGOTTEN_ENDS.get(tag.start)
    if (forgotten) this.close(...forgotten)
    const node = elementOf(tag, tag.start === 'img' ? this.domain : '')
    const parent = this.open.at(-1)!
    this.hooks.start?.(node)
    parent.nodes.push(node)
    if (node.tag === 'img' && node.attr.src) this.pictures.push(node)
    if (node.tag === 'source') parent.attr.src ||= node.attr.src
    if (!tag.isClosed && !EMPTY.has(node.tag) && this.open.length < DEEPEST) this.open.push(node)
    else this.hooks.end?.(node)
  }

  end(tag: string) {
    this.close([tag], tag.startsWith('t') ? [] : CELLS)
  }

  finish() {
    this.closeFrom(1)
    return { nodes: this.root.nodes, pictures: this.pictures }
  }

  /** Ends the innermost open element of these kinds, unless a container was opened since. */
  private close(kinds: string[], containers: string[]) {
    const last = this.open.findLastIndex(({ tag }) => kinds.includes(tag) || containers.includes(tag))
    if (last > 0 && kinds.includes(this.open[last]!.tag)) this.closeFrom(last)
  }

  private closeFrom(index: number) {
    for (const node of this.open.splice(index).reverse()) this.hooks.end?.(node)
  }
}

const ATTRIBUTES = new Set('href src class style width height colspan rowspan poster name author loop'.split(' '))
const SOURCES = new Set(['src', 'poster'])
const SAFE_SOURCE = /^\s*(?:https?:\/\/|data:image\/|\.?\/)/i

const HAS_NO_HOST = /^[^./:][^:]*$/

function elementOf({ start, attributes }: StartTag, domain = ''): ElementNode {
  const attr: ElementNode['attr'] = { src: '' }
  for (const [name, written] of attributes) {
    const value = name === 'src' && domain && HAS_NO_HOST.test(written) ? domain + written : written
    if (ATTRIBUTES.has(name) && (!SOURCES.has(name) || SAFE_SOURCE.test(value))) attr[name] = value
  }
  return { node: 'element', tag: start, attr, classStr: attr.class ?? '', styleStr: attr.style ?? '', nodes: [] }
}
