import { getUpImageFullUrl } from '@/core/server/pictures'
import { getDataTable, getSXueJiList } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import { type EnrolmentFile, eAreaFilesType, type FilesIndexRow, type TimetableRow } from './records'

/** A district's rows of one kind that are in use, in the order of the table. */
async function districtRows(areaId: number, kind: number) {
  const index = await getDataTable<FilesIndexRow>('files_index')
  return index.data_obj.data.filter(
    ({ Id, Cate, Enable }) => Math.floor(Id / 100) === areaId && Cate === kind && Enable === 1,
  )
}

/** The addresses of the pictures that show how admission runs. */
export async function loadProcess(areaId: number) {
  const paths = (await districtRows(areaId, eAreaFilesType.Process)).at(-1)?.Path ?? []
  return (Array.isArray(paths) ? paths : paths.split(','))
    .map((path) => path.replace(/[\r\n]/g, ''))
    .filter((path) => path.trim())
    .map((path) => getUpImageFullUrl(path))
}

/** A district that has no timetable gets one without tables. */
export async function loadTimetable(
  areaId: number,
  signal?: AbortSignal,
): Promise<EnrolmentFile<TimetableRow> | typeof MISSING> {
  const row = (await districtRows(areaId, eAreaFilesType.Time)).at(-1)
  return row ? loadEnrolmentFile<TimetableRow>(row.Link, signal) : { content: [] }
}

export const loadPolicies = (areaId: number) => districtRows(areaId, eAreaFilesType.File)

export async function loadEnrolmentFile<Entry>(
  link: string,
  signal?: AbortSignal,
): Promise<EnrolmentFile<Entry> | typeof MISSING> {
  const file = await getSXueJiList<Partial<EnrolmentFile<Entry>>>(link, signal)
  return file?.content?.length ? { id: file.id, content: file.content } : MISSING
}
