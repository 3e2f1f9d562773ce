/**
 * Numbers the modes of the two lookup tools, as page queries carry them in `type`.
 */
export const eSchoolDistrictHousingToolType = { SearchSchoolByHousing: 0, SearchHousingBySchool: 1, Rule: 2 } as const

export const eSchoolCounterpartToolType = {
  PrimarySchoolCounterpart: 0,
  JuniorMiddleSchoolCounterpart: 1,
  Rule: 2,
} as const
