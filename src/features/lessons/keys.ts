import type { CourseCategory } from './records'

declare module '@/core/tables/textIds' {
  interface TextIds {
    lessons:
      | 'suffix_edu_content_three_param'
      | 'suffix_edu_content_one_param'
      | 'study_edu_share_content'
      | 'study_edu_sub_share_content'
      | 'study_edu_sub_detail_share_content'
  }
}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The study coach's courses, by which the links inside lessons find theirs */
    coachCourse: { coachCourse: CourseCategory[] }
  }
}
