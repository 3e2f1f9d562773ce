import type { StudentStatusFolder } from './records'

type Folders = { folder_list: StudentStatusFolder[] }

declare module '@/core/server/contract' {
  interface Commands {
    getStudentStatusList: Reading<Nothing, Folders>
    /** Replaces all of the user's folders. */
    setStudentStatusList: Command<Folders, Folders>
  }
}
