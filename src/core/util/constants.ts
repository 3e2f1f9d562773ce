/** A two-way enumeration; a member that is missing its value, or given 0, takes the next number. */
export function newEnum<Name extends string>(members: Record<Name, number | undefined>) {
  const names = {} as Record<Name, number>
  // Kept apart from names so that the result can be read both ways, by name and by number.
  const values: Record<number, Name> = {}
  let next = 0
  // Names are visited in the order they are written, which decides the number of a member without
  // a value.
  for (const name of Object.keys(members) as Name[]) {
    // With index: 0, school: 1, mall: 8 the first takes next, which is still 0, then come 1 and 8,
    // and a following member without a value would get 9.
    const value = members[name] || next
    names[name] = value
    // If two names share a number, both keep it, but the number leads back to the later name only.
    values[value] = name
    next = value + 1
  }
  return { ...values, ...names }
}

/** Numbers of rows of the parameter table. */
export const ParamEnum = {
  PASSWORD_MIN_LENGTH: 1015,
  PASSWORD_MAX_LENGTH: 1016,
  SCHOOL_TOOLS_NEAR_SEARCH_MAX_STORAGE_COUNT: 2702,
  STUDY_COACH_DEFAULT_AGE: 6608,
} as const

export const VERIFY_CODE_LEGNTH = 4

/**
 * A plain table, unlike a newEnum result: it gives no name for a number. Private is 0, so a truth
 * test can't tell it from a missing value.
 */
export const SchoolProperty = { Public: 1, Private: 0 } as const

export const SchoolSubProperty = {
  NoDirection: 0,
  CollegeEntrance: 1,
  StudyAbroad: 2,
  International: 3,
  ForeignSchool: 4,
  DoubleLangugae: 5,
} as const

export const SchoolLevel = { Child: 0, Primary: 1, Middle: 2, High: 3 } as const

export const SchoolRool = { NoRool: 0, LocalCity: 1, LoaclArea: 2 } as const

export const LodgeExtern = { NoLimit: 0, Lodge: 1, Extern: 2 } as const

/**
 * Lies just below the smallest valid choice, so it can't be mistaken for one.
 */
export const ChoiceSchoolNone = -1
export const MinChoiceSchoolValue = 0
export const MaxChoiceSchoolValue = 1000000000

export const CommentType = { Feeds: 1, Thread: 0 } as const

/**
 * Works both ways: SearchEntryType.mall is 8 and SearchEntryType[8] is mall.
 */
export const SearchEntryType = newEnum({
  index: 0,
  school: 1,
  mall: 8,
  course_selection: 10,
  community: 11,
  onlineApp: 12,
  extend_mall: 13,
  extend_online_app: 14,
  extend_goods_2nd: 15,
  circle: 16,
})

/**
 * homePage gets its 0 only by standing first; after market: 8 it would become 9.
 */
export const HotSearchType = newEnum({ homePage: 0, market: 8, app: 10, forum: 11 })

/** The place of an entry is its level. */
export const distributorLevelInfo = [
  {
    level: 0,
    name: '新手妈妈',
    color: '#3188FF',
    tagIcon: '/static/distributor/level0.png',
    levelIcon: '/static/my/creator/NUM-1.png',
  },
  {
    level: 1,
    name: '精英妈妈',
    color: '#FA5D52',
    tagIcon: '/static/distributor/level1.png',
    levelIcon: '/static/my/creator/NUM-2.png',
  },
  {
    level: 2,
    name: '明星妈妈',
    color: '#FFA91C',
    tagIcon: '/static/distributor/level2.png',
    levelIcon: '/static/my/creator/NUM-3.png',
  },
  {
    level: 3,
    name: '大神妈妈',
    color: '#FA5D52',
    tagIcon: '/static/distributor/level3.png',
    levelIcon: '/static/my/creator/NUM-4.png',
  },
] as const

/** The categories that the mall puts before those of the server. */
export const shopMainType = [
  { id: -1, title: '推荐' },
  { id: 0, title: '课程' },
] as const
