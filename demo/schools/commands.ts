/*
 * Answers the search for schools, the list of followed schools and the page of a single school. A
 * search runs each school through `matches`, where all conditions must hold, then cuts out a page
 * and shortens its entries with `briefOf`. The full document is built only for a school asked for
 * by id.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { ChoiceSchoolNone, LodgeExtern } from '../../src/features/schools/enums.ts'
import type { SchoolBrief, SchoolQuery } from '../../src/features/schools/records.ts'
import { listOf, number, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { documentOf } from './documents/documents.ts'
import { type School, schools, tagsOf } from './schools.ts'

const takes = {
  anchor: text,
  provinceId: number,
  cityId: number,
  districtId: number,
  schoolProperty: number,
  secondaryProperty: number,
  schoolLevel: number,
  minAgeReq: number,
  maxAgeReq: number,
  schoolRool: number,
  minScore: number,
  maxScore: number,
  lodge: number,
  name: text,
  search_type: number,
}

/**
 * `ChoiceSchoolNone` lifts the condition. Otherwise a school that lacks the value doesn't match.
 */
const is = (asked: number, value?: number) => asked === ChoiceSchoolNone || asked === value

/**
 * Ranges that only touch still overlap: asking for 3 to 6 finds a school for ages 6 to 12. Only
 * the upper bound is checked for `ChoiceSchoolNone`, and it lifts the whole condition.
 */
const overlaps = (least: number, most: number, [from, to]: readonly [number, number]) =>
  most === ChoiceSchoolNone || (least <= to && from <= most)

function matches(school: School, query: SchoolQuery) {
  // A school without a score counts as 0, so a search from 60 to 100 leaves it out.
  const { region, score = 0, name, label, otherNames = [] } = school
  return (
    is(query.schoolLevel, school.level) &&
    is(query.provinceId, region.provinceId) &&
    is(query.cityId, region.cityId) &&
    is(query.districtId, region.districtId) &&
    is(query.schoolProperty, school.property) &&
    is(query.secondaryProperty, school.subProperty) &&
    is(query.schoolRool, school.roll) &&
    (query.lodge === LodgeExtern.NoLimit || is(query.lodge, school.lodge)) &&
    overlaps(query.minAgeReq, query.maxAgeReq, school.ages) &&
    overlaps(query.minScore, query.maxScore, [score, score]) &&
    [name, label, ...otherNames].some((one) => one.includes(query.name.trim()))
  )
}

const briefOf = (school: School): SchoolBrief => {
  const { id, name, badge, district, addr } = school
  return { id, name, badge, district, addr, tag_list: tagsOf(school) }
}

on('getSchoolInfos', { takes }, ({ data }) => {
  const found = schools.filter((school) => matches(school, data))
  const { entries, anchor } = pageOf(found, data.anchor)
  return { anchor, schoolInfos: entries.map(briefOf) }
})

// Keeps the order of the ids that were sent. An id without a school is dropped and does not fail
// the command, unlike in `getSchoolInfoById`.
on('myFocusSchoolList', { takes: { id_list: listOf(text) } }, ({ data }) => ({
  schoolInfos: data.id_list.flatMap((id) => schools.find((school) => school.id === id) ?? []).map(briefOf),
}))

on('getSchoolInfoById', { takes: { id: text } }, ({ data }) => ({
  schoolInfo: documentOf(schools.find(({ id }) => id === data.id) ?? fail(errorCode.ERR_TOOL_NOT_FOUND_SCHOOL)),
}))
