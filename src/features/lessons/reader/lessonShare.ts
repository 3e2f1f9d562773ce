/*
 * Fills the share title and description with the same three values, in the order category, course,
 * item.
 */
import type { SharedPage } from '@/features/sharing'
import type { LessonQuery } from './lessonQuery'

/** The share of the item with that title. */
export function lessonShare({ cateName, wholeTitle }: LessonQuery, title: string, path: string): SharedPage {
  const values = [cateName, wholeTitle, title]
  return {
    title: ['suffix_edu_content_three_param', values],
    desc: ['study_edu_sub_detail_share_content', values],
    path,
  }
}
