/*
 * Collects what tells the directions of two lookup tools apart: two for housing, two for
 * counterpart schools. A housing direction carries its own requests: `search` turns typed text
 * into hits, and `lookUp` takes an id and gets the result. A counterpart direction carries a
 * `level` instead. directionOf compares a page's `type` as text with the second direction only, so
 * an absent or unknown type falls to the usual one.
 */
import { eUserPageStatusType } from '@/core/content/enums'
import { SchoolLevel } from '../enums'
import { eSchoolCounterpartToolType, eSchoolDistrictHousingToolType } from './enums'
import {
  sendGetHousingListBySchool,
  sendGetSchoolListByAddress,
  sendQueryHousingList,
  sendQuerySchoolList,
} from './lookups'

// The four ways to look something up, each with all that its entry, search and result differ in.

export const HOUSING = '/packageTools/school_district_housing/school_district_housing'
/**
 * The stem of a page path; the registered counterpart pages add `_result` or `_tools` to it.
 */
export const COUNTERPART = '/packageTools/school_counterpart/school_counterpart'

/**
 * The spelling of `resultShare` matches the ids in keys.ts, which start with
 * `housing_to_shool_result`; changed only here, it would no longer fit a text.
 */
export const schoolsByAddress = {
  type: eSchoolDistrictHousingToolType.SearchSchoolByHousing,
  icon: 'house-of-school',
  titleId: 'house_school_house_school',
  promptId: 'tools_choosehouse',
  searchAgain: '请输入您用来选校的住房的具体地址',
  nearSearchKey: 'AddressNearSearchInSchoolDistrictHousing',
  infoType: eUserPageStatusType.houseNearbyShooll,
  searchShare: 'housing_to_school',
  resultShare: 'housing_to_shool_result',
  search: sendQueryHousingList,
  lookUp: sendGetSchoolListByAddress,
} as const

/**
 * getSchoolHouse opens the result of this direction straight from a school, with `type` 1 in the
 * query.
 */
export const housingBySchool = {
  type: eSchoolDistrictHousingToolType.SearchHousingBySchool,
  icon: 'school-of-house',
  titleId: 'school_school_house_house',
  promptId: 'tools_chooseschool',
  searchAgain: '请输入您想要入学的学校',
  nearSearchKey: 'SchoolNearSearchInSchoolDistrictHousing',
  infoType: eUserPageStatusType.shoollHousing,
  searchShare: 'school_to_housing',
  resultShare: 'school_to_housing_result',
  // sendQuerySchoolList needs a level too, so the wrapper fixes it to primary and leaves the same
  // one-argument call as in the other direction.
  search: (text: string) => sendQuerySchoolList(text, SchoolLevel.Primary),
  lookUp: sendGetHousingListBySchool,
} as const

/**
 * `type` is 0 but `level` is 1: the two count differently, so neither can replace the other.
 */
export const primaryToMiddle = {
  type: eSchoolCounterpartToolType.PrimarySchoolCounterpart,
  level: SchoolLevel.Primary,
  icon: 'primary-to-middle',
  title: '小学对口初中',
  prompt: '请输入您要搜索的小学',
  caption: '该小学对口的中学如下',
  nearSearchKey: 'PrimarySchoolNearSearchInSchoolCounterpart',
  infoType: eUserPageStatusType.primaryShoolCounterpart,
} as const

export const middleToPrimary = {
  type: eSchoolCounterpartToolType.JuniorMiddleSchoolCounterpart,
  level: SchoolLevel.Middle,
  icon: 'middle-to-primary',
  title: '初中对口小学',
  prompt: '请输入您要搜索的中学',
  caption: '该中学对口的小学如下',
  nearSearchKey: 'JuniorMiddleSchoolNearSearchInSchoolCounterpart',
  infoType: eUserPageStatusType.middleShoolCounterpart,
} as const

/** The direction that a page's query names, `usual` when it names neither. */
export const directionOf = <Usual, Other extends { type: number }>(
  type: string | undefined,
  usual: Usual,
  other: Other,
) => (type === String(other.type) ? other : usual)
