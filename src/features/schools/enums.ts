/**
 * Numbers the values that the school filter offers and sends, along with the bounds for typed
 * numbers.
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
 * Negative because 0 is already a member of each enum above.
 */
export const ChoiceSchoolNone = -1

export const MinChoiceSchoolValue = 0

export const MaxChoiceSchoolValue = 1000000000
