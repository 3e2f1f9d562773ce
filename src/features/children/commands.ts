export {}

declare module '@/core/server/contract' {
  interface Commands {
    /** The district for the student tools, -1 before the first choice */
    getToolsStudentCity: Reading<Nothing, { city: number }>
    setToolsStudentCity: Command<{ city: number }>
  }
}
