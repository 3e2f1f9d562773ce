import type { CourseKind } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** The ids of the courses that the user has read */
    famEduList: Reading<{ type: CourseKind }, { state_list: string[] }>
    finishFamEdu: Command<{ id: number; type: CourseKind }>
    /** `time` is the minutes for which the study coach was open. */
    cmdFamEduBrowse: Command<{ type: CourseKind; time: number }>
    /** The score of the user's last attempt, -1 before the first. Courses of both kinds have the type 1 here. */
    getFamEduTestGrade: Reading<{ id: number; type: number }, { grade: number }>
    setFamRduTestGrade: Command<{ id: number; type: number; grade: number }>
  }
}
