import type { FolderDocument } from '../folders'

const TYPE_TEXTS: Partial<Record<number, string>> = {
  1: '身份相关证明',
  2: '实际居住证明',
  3: '在京务工证明',
  4: '北京市居住证',
  5: '超龄儿童相关证明',
  6: '信息采集证明',
}

export interface Deadline {
  /** The start of that day, in ms */
  fullTime: number
  month: string
  day: string
}

/** The first full date of a text */
export function deadlineOf(text: string): Deadline | undefined {
  const [, year, month, day] = /(\d{4})年(\d{1,2})月(\d{1,2})日/.exec(text) ?? []
  if (!year) return
  const fullTime = new Date(Number(year), Number(month) - 1, Number(day)).getTime()
  return { fullTime, month: `${year.slice(2)}年${month}月`, day: `${day}日` }
}

export interface DocumentGroup {
  /** "" for none */
  heading: string
  documents: FolderDocument[]
}

const byId = (documents: FolderDocument[]) => documents.toSorted((one, other) => one.Id - other.Id)

/** Each run of one type is a group, so a heading may come twice. */
export function groupByType(documents: FolderDocument[]): DocumentGroup[] {
  const groups: DocumentGroup[] = []
  for (const document of byId(documents)) {
    const last = groups.at(-1)
    if (last?.documents[0]?.Type === document.Type) last.documents.push(document)
    else groups.push({ heading: TYPE_TEXTS[document.Type] ?? '', documents: [document] })
  }
  return groups
}

/** One group; documents without a deadline come last. */
export function groupByDeadline(documents: FolderDocument[]): DocumentGroup[] {
  const timeOf = ({ Time }: FolderDocument) => deadlineOf(Time)?.fullTime ?? Number.MAX_SAFE_INTEGER
  return [{ heading: '', documents: byId(documents).sort((one, other) => timeOf(one) - timeOf(other)) }]
}
