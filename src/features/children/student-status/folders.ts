import type { Flag } from '@/core/server/contract'
import { DISTRICT_STEP, type FolderQuestionState, type StudentStatusFolder } from './records'
import { cellText, type District, type SchoolrollFile } from './schoolroll'

/** A document with the years of its folder filled in, and "" in its empty cells */
export interface FolderDocument extends SchoolrollFile {
  state: Flag
}

/** The year that the run's second step has chosen */
export function yearOfEntry(district: District, steps: FolderQuestionState[]): number | undefined {
  return Number.parseInt(district.getAnswer(steps[1]?.select ?? 0)?.Text2 ?? '', 10) || undefined
}

function filled(file: SchoolrollFile, year: number | undefined): SchoolrollFile {
  function fill(cell: string) {
    const text = cellText(cell)
    if (Number(file.Yeardecide) !== 1) return text
    if (!year) return ''
    return text.replace('{1}', String(year + Number(file.Year))).replace('{2}', String(year + Number(file.Year2)))
  }
  return {
    ...file,
    Name: fill(file.Name),
    Introduce: fill(file.Introduce),
    Time: fill(file.Time),
    Get1: fill(file.Get1),
    Get2: fill(file.Get2),
    Get3: fill(file.Get3),
    Pictures: cellText(file.Pictures),
    Coordinate: cellText(file.Coordinate),
  }
}

export const districtOf = (districts: District[], { folder_area }: StudentStatusFolder) =>
  districts.find(({ Area }) => Area === folder_area)

/** Those of a folder's documents that its district still has */
export function documentsOf(district: District, folder: StudentStatusFolder): FolderDocument[] {
  const year = yearOfEntry(district, folder.folder_question_state_list)
  return folder.files_list.flatMap(({ id, state }) => {
    const file = district.getFile(id)
    return file ? [{ ...filled(file, year), state }] : []
  })
}

/** False once the district has dropped one of the folder's documents. */
export const checkFolderIntegrity = (district: District, { files_list }: StudentStatusFolder) =>
  files_list.every(({ id }) => district.getFile(id))

/** The folder of a finished run: what its answers call for, each document once. */
export function getNewTestFolderInfo(
  districts: District[],
  steps: FolderQuestionState[],
): StudentStatusFolder | undefined {
  const district = districts.find(({ Id }) => Id === steps[0]?.select)
  if (!district) return
  const answered = steps.filter(({ id }) => id !== DISTRICT_STEP)
  const needed = new Set(answered.flatMap(({ select }) => district.getAnswer(select)?.files ?? []))
  const year = yearOfEntry(district, steps)
  const now = Date.now()
  return {
    folder_name: `${district.Area}${now}`,
    folder_time: Math.floor(now / 1000),
    folder_area: district.Area,
    folder_question_state_list: steps,
    files_list: [...needed].flatMap((id) => {
      const file = district.getFile(id)
      return file ? [{ id, time: 0, name: filled(file, year).Name, state: 0 }] : []
    }),
  }
}
