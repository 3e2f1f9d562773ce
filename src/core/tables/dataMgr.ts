import { getUpImageFullUrl } from '@/core/server/pictures'
import type { ParamId } from './parameters'
import {
  type CTableFile,
  type DataTable,
  fetchDocument,
  fetchLinkedDocument,
  fetchTable,
  type TableRow,
} from './tableLoader'
import type { TextId } from './textIds'
import { fillTemplate, splitTemplate, type TextArgument, type TextSegment } from './textTemplate'

export type { DataTable, TableKey, TableRow } from './tableLoader'

const CONTENT_TABLES = [
  'wiki_index',
  'wiki_text',
  'label_school',
  'tools_junior_rules',
  'beijing_house',
  'fam_sub',
] as const

const DOWNLOAD_TABLES = [
  'parameter',
  'image',
  'texts',
  'label_content',
  'label_area',
  'files_index',
  'schoolroll_Area',
  'schoolroll_Q',
  'schoolroll_A',
  'files',
  'fileshaidian',
  'fileschaoyang',
  'filesxicheng',
  'filesdongcheng',
  'filesfengtai',
  'filesshijingshan',
  'filesmentougou',
  'filestongzhou',
  'filesshunyi',
  'filesfangshan',
  'fileshuairou',
  'fileschangping',
  'filesdaxing',
  'filesmiyun',
  'filesyanqing',
  'filespinggu',
  'state_county',
  'house_school_rules',
  'report',
  'about',
  'fam_boy_shengao',
  'fam_girl_shengao',
  'fam_boy_tizhong',
  'fam_girl_tizhong',
  'task_finish_type',
  'task_template',
  'no_pass_reason',
  'feed_sub',
  'shop_cate',
  'fam_cate',
] as const

export type TableName = (typeof CONTENT_TABLES)[number] | (typeof DOWNLOAD_TABLES)[number]

const tableRegistry = new Map<string, CTableFile>([
  ...CONTENT_TABLES.map((name) => [name, { file: `${name}.json`, isContentFile: true }] as const),
  ...DOWNLOAD_TABLES.map((name) => [name, { file: `${name}.json` }] as const),
])

const tables = new Map<string, Promise<object>>()

/** A table is fetched when it is first asked for, and kept; null for a name that is no table. */
export function getDataTable<Row extends object = TableRow>(name: TableName): Promise<DataTable<Row>>
export function getDataTable<Row extends object = TableRow>(name: string): Promise<DataTable<Row> | null>
export async function getDataTable(name: string): Promise<object | null> {
  const file = tableRegistry.get(name)
  if (!file) return null
  const table = tables.get(name) ?? fetchTable(file)
  tables.set(name, table)
  return table
}

/** The value of a parameter; where the table has no row for it, its own number. */
export const getParamValue = async (id: ParamId) => Number(await readParameter(id))

async function readParameter(value: TextArgument): Promise<TextArgument> {
  if (!Number.isInteger(value)) return value
  const parameters = await getDataTable<{ Value: number | string }>('parameter')
  return parameters.getRowByKey(Number(value))?.Value ?? value
}

/** A number stands for the parameter with that id; amounts, counts and other ids are given as text. */
type GivenArgument = Exclude<TextArgument, number> | ParamId
export type TextArguments = GivenArgument | readonly GivenArgument[]

const HIGHLIGHT = ['<span style="color:#FBB11B;margin:0 2px">', '</span>'] as const

/** The text of that id with "{1}", "{2}" … filled from the arguments; "" when there is none. */
export async function getTextById(
  id: TextId,
  args?: TextArguments,
  highlight = false,
  highlightStart: string = HIGHLIGHT[0],
  highlightEnd: string = HIGHLIGHT[1],
): Promise<string> {
  const text = (await textIndex()).get(id)
  return fillText(text, args, highlight && [highlightStart, highlightEnd])
}

export function getTextByString(template: string, args?: TextArguments, highlight = false): Promise<string> {
  return fillText(template, args, highlight && HIGHLIGHT)
}

/** As getTextByString, but the first argument fills "{0}". */
export function getTextByIdFamily(template: string, args?: TextArguments, highlight = false): Promise<string> {
  return fillText(template, args, highlight && HIGHLIGHT, 0)
}

async function fillText(template: unknown, args: TextArguments, marks: false | readonly string[], firstNumber = 1) {
  if (typeof template !== 'string') return ''
  return fillTemplate(template, await readArguments(args), firstNumber, marks || undefined)
}

/** Fills at once and looks up no parameters; with useOne every placeholder gets the argument at that index. */
export function getTextByDesc(template: unknown, args?: TextArguments, useOne = false, index = 0): string {
  if (typeof template !== 'string') return ''
  const values = listArguments(args)
  return fillTemplate(template, useOne ? values.map(() => values[index]) : values)
}

/** The text of that id cut at its placeholders, so that a screen can draw the arguments apart. */
export async function getTextListById(id: TextId, args?: TextArguments): Promise<TextSegment[]> {
  const text = (await textIndex()).get(id)
  return text ? splitTemplate(text, await readArguments(args)) : []
}

const listArguments = (args: TextArguments): TextArgument[] => [args].flat()
const readArguments = (args: TextArguments) => Promise.all(listArguments(args).map(readParameter))

let texts: Promise<Map<string, string>> | undefined
let imageRoutes: Promise<Map<string, string>> | undefined

function textIndex() {
  texts ??= indexTable('texts', 'Lang', 'Texts')
  return texts
}

async function indexTable(name: TableName, keyColumn: string, valueColumn: string) {
  const table = await getDataTable(name)
  return new Map(table.data_obj.data.map((row) => [String(row[keyColumn]), String(row[valueColumn] ?? '')]))
}

/** Not used yet. The next text lookup indexes the texts table anew. */
export function changeTextMapInit() {
  texts = undefined
}

/** The full address of the picture with that name; "" when there is none. */
export async function getImageRoute(name: string): Promise<string> {
  imageRoutes ??= indexTable('image', 'Name', 'Route')
  const route = (await imageRoutes).get(name)
  return route ? getUpImageFullUrl(route) : ''
}

/** A list of regions as it stands, fetched afresh on every call. */
export const getSCityList = <Content extends object>(name: 'province' | 'city' | 'area') =>
  fetchDocument<Content>({ file: `${name}.json`, folder: 'city-data' })

/** A name may come from a link, and becomes part of a path. */
const PLAIN_NAME = /^[\w-]+$/

/** Documents that links name, fetched afresh on every call; null when there is none. `usePageSignal` ends the retries. */
const linkedDocuments =
  (folder: string) =>
  async <Content extends object>(name: string, signal?: AbortSignal) =>
    PLAIN_NAME.test(name)
      ? fetchLinkedDocument<Content>({ file: `${name}.json`, folder, isContentFile: true }, signal)
      : null

export const getSFamList = linkedDocuments('fam_json')
export const getStudyCoachFile = linkedDocuments('study_json')
export const getSXueJiList = linkedDocuments('xueji_json')

/** A table of the content server, fetched afresh on every call. */
export const getFreshTable = <Row extends object = TableRow>(name: 'fam_sub' | 'study_sub') =>
  fetchTable<Row>({ file: `${name}.json`, isContentFile: true })
