import { ChoiceSchoolNone, MaxChoiceSchoolValue, MinChoiceSchoolValue, SchoolRool } from '../enums'
import type { SchoolQuery } from '../records'
import type { RegionArea } from './countyTree'

/** A county, with the code of its city */
export type District = RegionArea & { cityId: number }

/** Without an upper bound, which is 0 then, a range sets no limit. */
export interface Range {
  min: number
  max: number
}

/** What the user has chosen for one school level */
export interface SchoolLevelFilter {
  county?: District
  schoolProperty: number
  /** Missing until one is chosen; ChoiceSchoolNone is the choice of all. */
  schoolSubProperty?: number
  schoolRoll: number
  lodge: number
  ages: Range
  scores: Range
}

const NO_RANGE: Range = { min: MinChoiceSchoolValue, max: MinChoiceSchoolValue }

export const NO_PROPERTY = { schoolProperty: ChoiceSchoolNone, schoolSubProperty: undefined }
export const NO_DETAILS = { schoolRoll: ChoiceSchoolNone, lodge: ChoiceSchoolNone, ages: NO_RANGE, scores: NO_RANGE }
export const NO_FILTER: SchoolLevelFilter = { ...NO_PROPERTY, ...NO_DETAILS }

/** Whether roll, boarding, ages or scores narrow the list. The choice "no limit" doesn't. */
export const hasDetails = ({ schoolRoll, lodge, ages, scores }: SchoolLevelFilter) =>
  [schoolRoll, lodge, ages.max, scores.max].some((value) => value > 0)

export const readBound = (typed: string) => Math.min(Number(typed.replace(/\D/g, '')), MaxChoiceSchoolValue)

/** Where the bounds have crossed, the one that was typed takes the other along. */
export function pushBounds(range: Range, typed: keyof Range): Range {
  return range.min > range.max ? { min: range[typed], max: range[typed] } : range
}

const asSent = (range: Range) => (range.max ? range : { min: ChoiceSchoolNone, max: ChoiceSchoolNone })

export function toQuery(
  filter: SchoolLevelFilter,
  { anchor, provinceId, schoolLevel, name }: Pick<SchoolQuery, 'anchor' | 'provinceId' | 'schoolLevel' | 'name'>,
): SchoolQuery {
  const ages = asSent(filter.ages)
  const scores = asSent(filter.scores)
  return {
    anchor,
    provinceId,
    cityId: filter.county?.cityId ?? ChoiceSchoolNone,
    districtId: filter.county?.area_code ?? ChoiceSchoolNone,
    schoolProperty: filter.schoolProperty,
    secondaryProperty: filter.schoolSubProperty ?? ChoiceSchoolNone,
    schoolLevel,
    minAgeReq: ages.min,
    maxAgeReq: ages.max,
    schoolRool: filter.schoolRoll === SchoolRool.NoRool ? ChoiceSchoolNone : filter.schoolRoll,
    minScore: scores.min,
    maxScore: scores.max,
    lodge: filter.lodge,
    name,
    search_type: ChoiceSchoolNone,
  }
}
