import { getDataTable } from '@/core/tables/dataMgr'
import type { DataTable, TableRow } from '@/core/tables/tableLoader'

// The tables of the student-status tool. An empty cell holds "0".

export interface SchoolrollArea {
  Id: number
  Area: string
  /** "files" and a suffix: it names the table of the district's documents, and its columns among the answers. */
  File: string
}

export interface SchoolrollFile {
  Id: number
  Name: string
  Introduce: string
  /** File names, with commas between them */
  Pictures: string
  Type: number
  /** The deadline, as in 2027年5月31日 */
  Time: string
  /** What to bring, where to go, and what to mind */
  Get1: string
  Get2: string
  Get3: string
  /** Longitude, comma, latitude */
  Coordinate: string
  /** 1 when "{1}" and "{2}" in the texts stand for the year of entry plus `Year` and plus `Year2` */
  Yeardecide: number | string
  Year: number
  Year2: number
}

/** An answer as it holds in one district */
export interface SchoolrollAnswer {
  id: number
  Text2: string
  abbreviate: string
  /** The documents that it calls for */
  files: number[]
  /** The question that follows: 0 for none, and nothing when the table doesn't say */
  jump?: number
}

export interface SchoolrollQuestion {
  id: number
  Text1: string
  /** "" for none */
  tip: string
  answerList: SchoolrollAnswer[]
}

export interface District extends SchoolrollArea {
  getQuestion(id: number): SchoolrollQuestion | undefined
  getAnswer(id: number): SchoolrollAnswer | undefined
  getFile(id: number): SchoolrollFile | undefined
}

/** The text of a cell; "" for an empty one. */
export const cellText = (cell: unknown) => (String(cell ?? 0) === '0' ? '' : String(cell))

const rowsOf = <Row>(table: DataTable<Row>) => table.data_obj.data

function answerIn({ File }: SchoolrollArea, row: TableRow): SchoolrollAnswer {
  const jump = row[File.replace('files', 'jump')]
  return {
    id: Number(row.Id),
    Text2: cellText(row.Text2),
    abbreviate: cellText(row.abbreviate),
    files: cellText(row[File]).split(',').map(Number).filter(Boolean),
    jump: jump === undefined ? undefined : Number(jump),
  }
}

/** The districts in the order of their table, each with the questions, answers and documents as they hold there. */
export async function loadDistricts(): Promise<District[]> {
  const [areas, questions, answers] = await Promise.all([
    getDataTable<SchoolrollArea>('schoolroll_Area'),
    getDataTable('schoolroll_Q'),
    getDataTable('schoolroll_A'),
  ])
  const documents = await Promise.all(rowsOf(areas).map(({ File }) => getDataTable<SchoolrollFile>(File)))

  return rowsOf(areas).map((area, place) => ({
    ...area,
    getFile: (id) => documents[place]?.getRowByKey(id),
    getAnswer(id) {
      const row = answers.getRowByKey(id)
      return row && answerIn(area, row)
    },
    getQuestion(id) {
      const row = questions.getRowByKey(id)
      if (!row) return
      const [, firstTip] = Object.entries(row).find(([column]) => column.includes('Tips')) ?? []
      const own = rowsOf(answers).filter(({ Question }) => Question === id)
      return {
        id,
        Text1: cellText(row.Text1),
        tip: cellText(firstTip),
        answerList: own.map((answer) => answerIn(area, answer)),
      }
    },
  }))
}
