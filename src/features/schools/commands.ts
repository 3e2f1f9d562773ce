import type { SchoolBrief, SchoolInfo } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    getSchoolInfos: Command<
      { anchor: string; schoolLevel: number; name: string },
      { anchor: string; schoolInfos: SchoolBrief[] }
    >
    getSchoolInfoById: Command<{ id: string }, { schoolInfo: SchoolInfo }>
  }
}
