import { type AnchorAttribute, build_dfa_tree, dfa_parse } from '@/core/content/blocks/dfaLinker'
import { getDataTable, type TableKey } from '@/core/tables/dataMgr'

export interface WikiTerm {
  id: number
  title: string
  /** Markup */
  content: string
}

/** Synonyms lead to explanations with the same id. */
const terms = new Map<string, WikiTerm>()
const linked = new Set<string>()
let tree = build_dfa_tree([])
let loading: Promise<void> | undefined

async function load() {
  const [index, texts] = await Promise.all([
    getDataTable<{ Name: string; Explanation: TableKey }>('wiki_index'),
    getDataTable<{ Id: number; Title: string; Texts: string }>('wiki_text'),
  ])
  for (const { Name, Explanation } of index.data_obj.data) {
    const row = texts.getRowByKey(Explanation)
    if (row) terms.set(String(Name), { id: row.Id ?? 0, title: row.Title ?? '', content: row.Texts })
  }
  tree = build_dfa_tree(terms.keys())
}

/** Ends when the terms are known; the other functions need that. */
export function startCheck() {
  loading ??= load()
  return loading
}

/** Links the terms that were not linked since the last `stopCheck`, except `shownTerm` under any of its names. */
export function checkSentence(text: string, attributes: AnchorAttribute[], shownTerm = '', exclusions: string[] = []) {
  const shown = terms.get(shownTerm)
  const synonyms = [...terms].filter(([, { id }]) => id === shown?.id).map(([name]) => name)
  return dfa_parse(text, tree, linked, attributes, [...exclusions, ...synonyms])
    .replaceAll('\n', '<br />')
    .replaceAll(' ', '&nbsp;')
    .replace('>&nbsp;<', '><span style="margin:0 2px"> &nbsp;</span><')
}

export const stopCheck = () => linked.clear()

export const getExplanation = (name: string) => terms.get(name)
