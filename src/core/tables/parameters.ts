/** Numbers of rows of the parameter table. */
export const ParamEnum = {
  PASSWORD_MIN_LENGTH: 1015,
  PASSWORD_MAX_LENGTH: 1016,
  SCHOOL_TOOLS_NEAR_SEARCH_MAX_STORAGE_COUNT: 2702,
  STUDY_COACH_DEFAULT_AGE: 6608,
} as const
