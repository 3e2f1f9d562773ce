/*
 * Adds the text ids, the temporary value and the page queries of the lessons to interfaces that
 * other modules declare, through TypeScript's declaration merging. It holds types only and has no
 * effect at run time. The import makes the file a module, so each `declare module` block extends
 * the named module instead of declaring a new one.
 */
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

/**
 * The key and the field inside it share one name, so a reader unwraps twice, as
 * `getTemporaryConfig('coachCourse')?.coachCourse` does in the lesson links.
 */
declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The study coach's courses, by which the links inside lessons find theirs */
    coachCourse: { coachCourse: CourseCategory[] }
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/packageTools/study_coach/study_coach': { type: number; taskId?: number; share?: 1 }
    '/packageTools/family_education/contentDetails/contentDetails': {
      share?: 1
      /**
       * A link that finds no lesson of its title passes an empty text here, hence the string.
       * Family lessons count from 1 and study lessons from 0.
       */
      index?: number | string
      link?: string
      title?: string
      type?: number
      id?: number | string
      taskId?: number | string
      nav_title?: string
      cate?: string
      fromLink?: string
      tag_content?: number
      /**
       * Read in place of `from` when that is empty or has been filled in by a chat app.
       */
      fromType?: string
      from?: string
      unitId?: string
      subindex?: number | string
      name?: string
      length?: number | string
    }
    '/packageTools/family_education/I_Interactive/I_Interactive': {
      from?: string
      name?: string
      link?: string
      index?: number | string
      length?: number | string
      id?: number | string
      tag_content?: number
      cate?: string
      type?: number
      categoryId?: number
      hadRead?: boolean
      ksfrom?: string
      share?: 1
      isHeight?: boolean
    }
    '/packageTools/family_education/record_height/record_height': {
      tag_content?: number
      cate?: string
      from?: string
      name?: string
      link?: string
      index?: number | string
      length?: number | string
      id?: number | string
      type?: number
      categoryId?: number
      hadRead?: boolean
      ksfrom?: string
      share?: 1
      isHeight?: boolean
    }
  }
}
