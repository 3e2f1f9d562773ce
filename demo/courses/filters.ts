/*
 * Defines the filters of course selection in one nested table and flattens it into two lists,
 * groups and choices. A choice points to its group by `filter_type_id`, and preconditions refer to
 * subject and course kind ids. The same choices serve to equip the apps and to fill their course
 * elements, so names and ids here bind those places as well.
 */
import { classNamed, kinds, subjects } from './classes.ts'

// What course selection filters by, in the server's own form.

const SINGLE = 1
const SEVERAL = 2
export const RANGE = 3

const needsAnySubject = { filter_type_id: '1', filter_content_id: '0', relation: 1 }
/**
 * For 数学 this swaps the content id "0" for "102". `classNamed` throws on an unknown name, so a
 * renamed subject fails as soon as this module loads.
 */
const needsSubject = (name: string) => ({ ...needsAnySubject, filter_content_id: classNamed(subjects, name).id })
const orKind = (name: string) => ({ filter_type_id: '2', filter_content_id: classNamed(kinds, name).id, relation: 2 })

type Precondition = typeof needsAnySubject

interface Choice {
  name: string
  lower?: number
  /** 0 for no bound */
  upper?: number
  needs?: Precondition[]
}

interface Group {
  id: string
  name: string
  mode: number
  /**
   * A bare string is short for a choice that has nothing but a name.
   */
  choices: (string | Choice)[]
  remarks?: string
  needs?: Precondition[]
}

/**
 * Ids of choices come from their places, so a new one belongs at the end of its group; in front it
 * would shift the ids behind it. Group names are lookup keys for `choicesOf`, and some choice
 * names are compared literally when apps and element rows are built.
 */
const GROUPS: Group[] = [
  { id: '301', name: '收费方式', mode: SINGLE, choices: ['完全免费', '部分免费', '按课付费', '会员订阅'] },
  {
    id: '302',
    name: '学习目标',
    mode: SEVERAL,
    choices: ['兴趣启蒙', '校内巩固', '习惯养成', { name: '竞赛拓展', needs: [needsSubject('数学')] }],
  },
  {
    id: '303',
    name: '每周课时',
    mode: RANGE,
    choices: [
      { name: '1-3节', lower: 1, upper: 3 },
      { name: '5-8节', lower: 5, upper: 8 },
      { name: '10节以上', lower: 10 },
    ],
  },
  {
    id: '304',
    name: '课后服务',
    mode: SEVERAL,
    choices: ['作业批改', '老师答疑', '学习报告', '错题本', '一对一学习规划'],
    remarks: '指正课之外由应用提供的服务。有的服务需要另外付费，可以在应用的“课程要素”里查看。',
  },
  {
    id: '305',
    name: '教材版本',
    mode: SINGLE,
    choices: ['全国通用版', '上海版', '江苏版', '不跟教材自成体系'],
    needs: [needsAnySubject],
  },
  {
    id: '306',
    name: '授课老师',
    mode: SINGLE,
    choices: ['固定老师', '自选老师', '主讲加助教'],
    needs: [orKind('直播课'), orKind('辅导答疑')],
  },
  { id: '307', name: '适用设备', mode: SEVERAL, choices: ['手机', '平板', '电脑', '电视投屏'] },
]

export const filterGroups = GROUPS.map(({ id, name, mode, remarks = '', needs = [] }) => ({
  _id: id,
  type: 1 as const,
  name,
  select_mode: mode,
  remarks,
  precondition_list: needs,
}))

/** A choice's id is its group's and one more digit. */
export const filterChoices = GROUPS.flatMap(({ id, choices }) =>
  choices.map((choice, place) => {
    // Brings both spellings to one form. 兴趣启蒙 becomes 3021 with both bounds 0, while 10节以上 becomes
    // 3033 with lower 10 and upper 0.
    const { name, lower = 0, upper = 0, needs = [] }: Choice = typeof choice === 'string' ? { name: choice } : choice
    return {
      _id: `${id}${place + 1}`,
      type: 2 as const,
      name,
      filter_type_id: id,
      lower,
      upper,
      precondition_list: needs,
    }
  }),
)

/** The choices of the group with that name */
export function choicesOf(groupName: string) {
  const group = GROUPS.find(({ name }) => name === groupName)
  // An unknown name leaves `group` undefined, which equals no type id, so the result is an empty
  // list rather than an error.
  return filterChoices.filter(({ filter_type_id }) => filter_type_id === group?.id)
}
