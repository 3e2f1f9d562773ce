import type { CourseGoods } from '@/features/courses'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The course that was chosen for a new diary book */
    course_id: Pick<CourseGoods, 'id' | 'title'> | false
  }
}
