import type { SchoolBrief, SchoolInfo, SchoolQuery } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    getSchoolInfos: Reading<SchoolQuery, { anchor: string; schoolInfos: SchoolBrief[] }>
    getSchoolInfoById: Reading<{ id: string }, { schoolInfo?: SchoolInfo }>
  }
}
