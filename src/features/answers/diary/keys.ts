import type { CourseGoods } from '@/features/courses'

declare module '@/core/user/userConfig' {
  interface TemporaryValues {
    /** The course that was chosen for a new diary book */
    course_id: Pick<CourseGoods, 'id' | 'title'> | false
    /** A diary book was begun. */
    isCreateDiary: boolean
    /** The author's review of the app, from a book that the page of a goods or an app has opened */
    userNewCostAndReview: { id: string; cost?: number; score?: number }
  }
}
