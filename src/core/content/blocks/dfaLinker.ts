import { escapeMarkup } from './hyperlinks'

/** A node of a term tree; the words from the root down to a leaf make a term. */
export interface TermNode {
  _word: string
  is_leaf: boolean
  father?: TermNode
  children: Map<string, TermNode>
}

export interface TermRecord {
  fullName?: string
  altNames?: readonly string[]
}

export interface AnchorAttribute {
  name: string
  value: string
}

const makeNode = (word: string, father?: TermNode): TermNode => ({
  _word: word,
  is_leaf: false,
  father,
  children: new Map(),
})

export function build_dfa_tree(terms: Iterable<string>): TermNode {
  const root = makeNode('')
  for (const term of terms) {
    let node = root
    for (const word of term.split('')) {
      const child = node.children.get(word) ?? makeNode(word, node)
      node.children.set(word, child)
      node = child
    }
    node.is_leaf = true
  }
  return root
}

/**
 * Links the first occurrence of each term. The caller's linked set takes the terms in: one set over several texts
 * links each term once in all of them. Tags in the text, and links that it has already, stay as they are.
 */
export function dfa_parse(
  text: string,
  tree: TermNode,
  linked: Set<string>,
  attributes: readonly AnchorAttribute[],
  excludedNames: readonly string[] = [],
  termData: ReadonlyMap<string, TermRecord> = new Map(),
): string {
  const isLinkable = (term: string) =>
    !linked.has(term) && !excludedNames.includes(term) && !isOtherName(term, linked, termData)
  const start = ['<a ', ...attributes.map(({ name, value }) => `${name}="${value}" `)].join('')

  const linkWords = (part: string) => {
    let result = ''
    let copied = 0
    scanTerms(part, tree, (term, from) => {
      if (!isLinkable(term)) return
      linked.add(term)
      const word = escapeMarkup(term)
      result += `${part.slice(copied, from)}${start}href="${word}">${word}</a>`
      copied = from + term.length
    })
    return result + part.slice(copied)
  }
  const parts = text.split(/(<a\b.*?<\/a>|<\/?[a-z][^>]*>)/is)
  return parts.map((part, index) => (index % 2 ? part : linkWords(part))).join('')
}

/** The terms in the text, in the order in which they are found. */
export function dfa_parse_keywords(tree: TermNode, text: string): Set<string> {
  const found = new Set<string>()
  scanTerms(text, tree, (term) => found.add(term))
  return found
}

/** True for another name of something that is linked already. */
function isOtherName(term: string, linked: Set<string>, termData: ReadonlyMap<string, TermRecord>): boolean {
  return [...linked].some((one) => {
    const record = termData.get(one)
    return record?.fullName === term || record?.altNames?.includes(term)
  })
}

/**
 * Walks the text through the tree; of two terms with one beginning the longer one wins. No term is looked for inside
 * another one, be that linked or not.
 */
function scanTerms(text: string, tree: TermNode, take: (term: string, from: number) => void) {
  let node = tree
  let walked = 0
  let candidate: { term: string; end: number } | undefined
  const takeTerm = ({ term, end }: { term: string; end: number }) => {
    candidate = undefined
    take(term, end + 1 - term.length)
  }

  for (let at = 0; at < text.length; at++) {
    const next = node.children.get(text.charAt(at))
    if (!next) {
      if (candidate) {
        walked = at - candidate.end
        takeTerm(candidate)
      }
      // Go on one behind the start of the attempt that failed, or behind the term just taken.
      at -= walked
      walked = 0
      node = tree
      continue
    }
    node = next
    walked++
    if (!node.is_leaf) continue

    const found = { term: termOf(node), end: at }
    const canGrow = node.children.has(text.charAt(at + 1))
    const isFree = !isPartOfLatinWord(text, found.term, at)
    if (isFree && canGrow) candidate = found
    if (isFree && !canGrow) {
      takeTerm(found)
      walked = 0
    }
    if (!canGrow) node = tree
  }
  if (candidate) takeTerm(candidate)
}

function termOf(node: TermNode): string {
  return node.father ? termOf(node.father) + node._word : ''
}

function isPartOfLatinWord(text: string, term: string, end: number): boolean {
  const isLetter = (character: string) => /^[a-z]$/i.test(character)
  const isLatin = term.length === 1 ? isLetter(term) : !/[^\0-\x7f]/.test(term)
  return isLatin && (isLetter(text.charAt(end - term.length)) || isLetter(text.charAt(end + 1)))
}
