import { spliceDomainUrl } from '@/core/server/config'
import { NoAnswer } from '@/core/server/noAnswer'
import { request } from '@/kit/io/http'
import { isModalOpen, showModal } from '@/kit/overlays'
import { startPullDown } from '@/kit/pages'

export type TableKey = number | string
export type TableRow = Record<string, TableKey>

export interface TableDocument<Row> {
  title_info: { col_name: string; col_type: string }[]
  data: Row[]
  row?: unknown
  col?: unknown
}

export interface DataTable<Row = TableRow> {
  data_obj: TableDocument<Row>
  key_list: TableKey[]
  /** Iterates whole-number keys first, rising, then the others in file order. */
  map_data: Record<string, Row>
  getKeyList(): TableKey[]
  getRowByKey(key: TableKey): Row | undefined
  getRow(): unknown
  getCol(): unknown
}

export function load<Row extends object>(document: TableDocument<Row>): DataTable<Row> {
  const keyColumn = document.title_info?.find((column) => column.col_type === 'vindex')?.col_name ?? 'empty'
  const keys = document.data.map((row) => row[keyColumn as keyof Row] as TableKey)
  const rows: Record<string, Row> = Object.create(null)
  document.data.forEach((row, index) => {
    rows[String(keys[index])] = row
  })
  return {
    data_obj: document,
    key_list: keys,
    map_data: rows,
    getKeyList: () => keys,
    getRowByKey: (key) => rows[key],
    getRow: () => document.row,
    getCol: () => document.col,
  }
}

/** A JSON file on the content server. */
export interface CTableFile {
  file: string
  folder?: string
  isContentFile?: boolean
}

/** Never fails: it retries until the file is there, and asks the user to check the network meanwhile. */
export async function fetchTable<Row extends object>(file: CTableFile): Promise<DataTable<Row>> {
  return load(await fetchFile(file, isTableDocument<Row>))
}

/** The file as it stands; retried like a table. */
export function fetchDocument<Content extends object>(file: CTableFile): Promise<Content> {
  return fetchFile(file, isJson<Content>)
}

/**
 * A file that a link names, which may be wrong: null when the server has none. Other failures are retried like those of
 * a table until the signal says that nobody waits any more; then it fails with NoAnswer.
 */
export function fetchLinkedDocument<Content extends object>(file: CTableFile, signal?: AbortSignal) {
  return fetchUntil<Content | null>(
    file,
    ({ statusCode, data }) => {
      if (statusCode === 404) return null
      if (statusCode === 200 && isJson<Content>(data)) return data
    },
    signal,
  )
}

const isJson = <Content extends object>(body: unknown): body is Content => typeof body === 'object' && body !== null

const isTableDocument = <Row>(body: unknown): body is TableDocument<Row> =>
  isJson<{ data?: unknown }>(body) && Array.isArray(body.data)

const FAILURES_PER_DIALOG = 3
const RETRY_PAUSE = 3000

const fetchFile = <Content>(file: CTableFile, isSound: (body: unknown) => body is Content) =>
  fetchUntil(file, ({ statusCode, data }) => (statusCode === 200 && isSound(data) ? data : undefined))

/** Asks for the file until `read` makes something of a reply. */
async function fetchUntil<Content>(
  { file, folder = 'json', isContentFile = false }: CTableFile,
  read: (reply: { statusCode: number; data: unknown }) => Content | undefined,
  signal?: AbortSignal,
): Promise<Content> {
  const url = await spliceDomainUrl(isContentFile ? 'contentBaseUrl' : 'downloadBaseUrl', `${folder}/${file}`)
  try {
    for (let failures = 1; !signal?.aborted; failures++) {
      const reply = await request({ url }).catch((error: Error) => error)
      if (signal?.aborted) break
      const content = reply instanceof Error ? undefined : read(reply)
      if (content !== undefined) {
        console.log(`从CDN获取json成功。文件：${file}`)
        return content
      }
      console.log(
        `从CDN获取json错误。文件：${file}，错误：${reply instanceof Error ? reply.message : reply.statusCode}`,
      )
      if (failures % FAILURES_PER_DIALOG === 0) {
        overdue.add(url)
        await pauseWithRetryDialog()
      }
    }
    throw new NoAnswer(file)
  } finally {
    if (overdue.delete(url) && !overdue.size) closeDialog?.()
  }
}

/** The files that the dialog is about; it goes when the last of them has arrived. */
const overdue = new Set<string>()
let closeDialog: (() => void) | undefined
let pause: Promise<void> | undefined
let endPause = () => {}

/** All files that fail at the same time share one pause and one dialog; its button ends the pause. */
function pauseWithRetryDialog(): Promise<void> {
  pause ??= new Promise<void>((resolve) => {
    endPause = resolve
    setTimeout(resolve, RETRY_PAUSE)
    if (!isModalOpen()) closeDialog = showRetryDialog()
  }).finally(() => {
    pause = undefined
  })
  return pause
}

function showRetryDialog() {
  return showModal({
    title: '网络偷懒了',
    content: '数据加载失败,请检查网络.',
    showCancel: false,
    confirmText: '重试',
    success: () => {
      endPause()
      startPullDown()
    },
  })
}
