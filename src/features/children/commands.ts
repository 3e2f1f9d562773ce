export {}

/** The documents that one run of the student-status questionnaire has found to be needed. */
interface StudentStatusFolder {
  folder_name: string
  /** When it was made, in Unix seconds; also its key */
  folder_time: number
  folder_area: string
}

declare module '@/core/server/contract' {
  interface Commands {
    /** The district for the student tools, -1 before the first choice */
    getToolsStudentCity: Command<Nothing, { city: number }>
    setToolsStudentCity: Command<{ city: number }>
    getStudentStatusList: Command<Nothing, { folder_list: StudentStatusFolder[] }>
  }
}
