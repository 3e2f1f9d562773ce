import type { SchoolBrief, SchoolInfo, SchoolQuery } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    getSchoolInfos: Command<SchoolQuery, { anchor: string; schoolInfos: SchoolBrief[] }>
    getSchoolInfoById: Command<{ id: string }, { schoolInfo?: SchoolInfo }>
  }
}
