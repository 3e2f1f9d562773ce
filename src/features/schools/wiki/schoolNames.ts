import { type AnchorAttribute, build_dfa_tree, dfa_parse } from '@/core/content/blocks/dfaLinker'
import { getDataTable } from '@/core/tables/dataMgr'

interface SchoolNameRow {
  Id: number
  Enable: number
  Id_School: string | number
  Name_Full: string
  Name_Alt_01?: string
  Name_Label: string
  Branch: number
}

export interface SchoolNameEntry {
  tagId: number
  fullName: string
  altNames: string[]
  tag: string
  schoolId: string
  /** Entries with the same number, other than 0, are branches of one school. */
  mainId: number
}

const entries: SchoolNameEntry[] = []
const byName = new Map<string, SchoolNameEntry>()
const linked = new Set<string>()
let tree = build_dfa_tree([])
let loading: Promise<void> | undefined

const namesOf = ({ fullName, altNames }: SchoolNameEntry) => [fullName, ...altNames]

async function load() {
  const table = await getDataTable<SchoolNameRow>('label_school')
  for (const { Id, Enable, Id_School, Name_Full, Name_Alt_01, Name_Label, Branch } of table.data_obj.data) {
    if (Enable !== 1 || typeof Id_School !== 'string' || Id_School.length < 2) continue
    const altNames = typeof Name_Alt_01 === 'string' ? Name_Alt_01.split(/[,，]/).filter(Boolean) : []
    const entry = { tagId: Id, fullName: Name_Full, altNames, tag: Name_Label, schoolId: Id_School, mainId: Branch }
    entries.push(entry)
    for (const name of namesOf(entry)) byName.set(name, entry)
  }
  tree = build_dfa_tree(byName.keys())
}

/** Ends when the names of the schools are known; the other functions need that. */
export function startCheckSchool() {
  loading ??= load()
  return loading
}

/** Links the schools that were not linked since the last `stopCheckSchool`, except the one whose page shows the text. */
export function checkSchoolName(text: string, attributes: AnchorAttribute[], ownName = '', ownId = '') {
  const own = entries.findLast(({ schoolId }) => schoolId === ownId) ?? byName.get(ownName)
  return dfa_parse(text, tree, linked, attributes, own && namesOf(own), byName).replaceAll('\n', '<br />')
}

export const stopCheckSchool = () => linked.clear()

export const getSchoolId = (name: string) => byName.get(name)?.schoolId

/** Not used yet. All branches of the school with that name, itself among them. */
export function getSchoolBranchList(name: string) {
  const branch = byName.get(name)?.mainId
  return branch ? entries.filter(({ mainId }) => mainId === branch) : []
}

/** Not used yet. The schools that a name can mean, each once. */
export function getSchoolListByStr(name: string) {
  const first = byName.get(name)
  const meant = first ? [first, ...entries.filter(({ altNames }) => altNames.includes(name))] : []
  return meant.filter((entry, place) => place === meant.findIndex(({ schoolId }) => schoolId === entry.schoolId))
}
