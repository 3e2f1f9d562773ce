/** The two lists of courses, numbered as the commands do. */
export const courseKind = { family: 1, study: 2 } as const
export type CourseKind = (typeof courseKind)[keyof typeof courseKind]

export const courseType = { lessons: 1, topic: 2 } as const

/** A row of "fam_sub" (family education) or "study_sub" (study coach) */
export interface FamCourse {
  Id: number | string
  Name: string
  /** The heading of its group */
  Cate: string
  Order: number
  'Age-down': number
  'Age-up': number
  /** Only a course with 1 is offered. */
  Enable: number
  /** One of courseType */
  Type: number
  /** The name of its lesson file; a study course may have several, joined by ",". */
  Link: string
  /** "/" for a course without a picture */
  Image: string
  /** The sexes for which it is offered: 1 boy, 2 girl, 0 none chosen. Without any it is for all. */
  Gender?: string | number[] | null
}

export interface CourseCategory<Course extends FamCourse = FamCourse> {
  name: string
  sub: Course[]
}

export const itemType = {
  classroom: 1,
  lesson: 2,
  test: 3,
  calculator: 8,
  height: 9,
  verdicts: 10,
  introduction: 11,
  weight: 12,
  /** In no file: the topic page adds it once the user has a score. */
  score: 101,
} as const

/**
 * What a placeholder of a text links to. An "article" has [text, content id]; a "url" has [course kind, text, course id,
 * file names, lesson title], in the older files without the course id.
 */
export interface LinkDescriptor {
  type: string
  par_list: (string | number)[]
}

export interface TextItem {
  /** Markup with the placeholders {0}, {1} … for its links, or the path of a picture */
  text: string
  is_picture?: number
  /** 1 for a centred paragraph */
  is_mid?: number
  richtext?: LinkDescriptor[]
}

export interface Classroom {
  text: string
  answers_list: { text: string; desc: string }[]
}

export interface TestQuestion {
  text: string
  /** The point that a wrong answer has missed */
  error_text: string
  answers_list: { text: string; is_right: number; explain: string }[]
}

export interface Verdict {
  grade: number | string
  desc: string
}

/** What an item holds, by its type */
interface ItemContents {
  [itemType.classroom]: Classroom
  [itemType.lesson]: TextItem[]
  [itemType.test]: { data: TestQuestion[] }
  [itemType.calculator]: TextItem[]
  [itemType.verdicts]: Verdict[]
  [itemType.introduction]: TextItem[]
}

export interface FamLessonItem<Content = unknown> {
  id: number | string
  /** One of itemType, or 4 to 7 for a feed tab of the topic page */
  type: number
  title: string
  /** Its number among the items of its type, from 1 */
  index: number
  content_list: Content
  /** The id of a feed tab */
  list?: number | string
}

export type ItemOf<Type extends keyof ItemContents> = FamLessonItem<ItemContents[Type]>

export const itemsOfType = <Type extends keyof ItemContents>(items: FamLessonItem[], type: Type) =>
  items.filter((item): item is ItemOf<Type> => item.type === type)

/** A lesson file */
export interface FamLesson {
  id: number | string
  content?: FamLessonItem[]
}
