/*
 * Builds a course record from fixed defaults, over which the caller's `changes` are spread last.
 */
import type { FamCourse } from '@/features/lessons/records'

export const testCourse = (changes: Partial<FamCourse> = {}): FamCourse => ({
  Id: 101,
  Name: '好好睡觉',
  Cate: '习惯',
  Order: 1,
  'Age-down': 0,
  'Age-up': 7,
  Enable: 1,
  Type: 1,
  Link: 'sleep',
  Image: '/',
  ...changes,
})
