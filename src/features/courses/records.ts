import type { Flag } from '@/core/server/contract'
import type { StoreItem } from '@/features/mall'

// Ids are texts, instants are Unix seconds, and pictures are upload paths.

/** A subject, a course kind or a sort way */
export interface NamedRow {
  id: string
  name: string
}

export type SubjectDetail = NamedRow

/** A subject or a course kind with its second level */
export interface ClassRow extends NamedRow {
  list: NamedRow[]
}

export interface SubjectClassList {
  subject_list: ClassRow[]
  /** The course kinds */
  class_list: ClassRow[]
  /** The sort ways */
  score_way: NamedRow[]
  /** The catalogue's first age span in years. Two equal values mean all ages; an empty list means no span. */
  age: number[]
}

/** "" stands for no restriction, for the usual order and for the first page. */
export interface OnlineAppQuery {
  anchor: string
  subject_tag: string
  subject_sec_tag: string
  class_first_tag: string
  class_sec_tag: string
  sort: string
  keyword: string
  /** The lower and the upper age in years, or nothing */
  age_range: number[]
  /** 1 asks for the recommended apps. */
  is_first: Flag
  /** The HotSearchType of a search; -1 otherwise */
  search_type: number
}

/** An education app as lists show it */
export interface AppListItem {
  id: string
  title: string
  pic: string
  /** From 0 to 10; 0 while nobody has rated it */
  grade_final: number
  tags: string[]
}

/** An education app in the user's history */
export interface ViewedApp extends NamedRow {
  pic: string
}

/** A goods that the mall sells for an app */
export interface CourseGoods {
  id: string
  title: string
  pic: string
  /** 1 while it is on sale */
  status: number
  /** When its sale ends; 0 for never */
  booking_off_ts?: number
  store_list: Pick<StoreItem, 'store_id' | 'price' | 'is_default'>[]
  /** A distributor's commission, in yuan */
  earning?: string
}

export interface AppCircle {
  _id: string
  title: string
  /** The name of its channel */
  dist_name: string
  app_id: string
  /** The user follows it. */
  focus: Flag
}

/** An education app as its own page shows it */
export interface OnlineApp extends AppListItem {
  /** Its maker and the maker's address; either may be "". */
  supplier: string
  website: string
  subject_list: SubjectDetail[]
  items: CourseGoods[]
  circle: AppCircle
  /** The introduction: a block list as JSON text */
  detais: string
  /** The percentages of raters who gave one to five stars */
  star_list: number[]
  /** The user's own score from 2 to 10 and the review that holds it; 0 and "" without one */
  self_star?: number
  self_app_reviews_id?: string
  /** The questions and the featured threads in its circle */
  thread_ask_count: number
  thread_good_count: number
  review_num: number
  diary_num: number
  threads_num: number
  grade_user_num: number
}

export interface Judgement {
  /** An eJudgement */
  id: number
  desc?: string[]
}

/** One fact about an app's courses. Its `fill_style`, an eFillStyle, tells the form of its value. */
export type CourseElement = {
  id: string
  name: string
  /** 0: the app has no value for it. */
  usable: Flag
  /** Names the ids of a value that is a list of ids */
  alternate_list?: NamedRow[]
  remark?: string
} & ({ fill_style: 1; value: string } | { fill_style: 2 | 4; value: string[] } | { fill_style: 3; value: Judgement[] })

export interface CourseElementGroup {
  type_id: string
  name: string
  ele_list: CourseElement[]
}

export interface SubjectElements {
  subject_id: string
  subject_name: string
  course_type_name: string
  /** Filled only for the subject that was asked for */
  list: CourseElementGroup[]
}

export interface AppCourseElements {
  app_id: string
  app_name: string
  app_pic: string
  /** It may be compared with others. */
  is_show_compare: Flag
  /** How much it is discussed and downloaded; 0 when unknown */
  hot_score?: number
  download_score?: number
  /** The other products of its brand */
  rel_app?: { name: string }[]
  subject_ele_list: SubjectElements[]
}
