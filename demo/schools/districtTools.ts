/*
 * Answers the commands that link homes, primary schools and the junior middle schools after them,
 * reading from the schools, estates and promotion pairs without changing them. The two searches
 * hand out ids which the other commands take back: an estate's id leads to its schools, a school's
 * number to its estates or its partners. Schools go by their numeric `number` here, such as 1001,
 * and not by their string id 'p1001'.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { SchoolLevel } from '../../src/features/schools/enums.ts'
import { number, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { districts } from './districts.ts'
import { estates } from './estates.ts'
import { schools } from './schools.ts'

const MOST_HITS = 20

/** Pairs of a primary school and a junior middle school that its pupils move on to */
// biome-ignore format: a kind of promotion a line
const promotions = {
  direct: [[1001, 2002], [1002, 2002], [1008, 2001], [1009, 2003], [1010, 2004]],
  allocated: [[1001, 2003], [1002, 2003], [1003, 2002], [1003, 2003], [1004, 2004], [1005, 2001], [1009, 2002], [1025, 2003]],
}

/**
 * A blank search is trimmed to nothing and so matches every name; the cut then leaves the first 20
 * in the order of the source.
 */
const hitsAmong = (all: { id: number; name: string }[], search: string) => ({
  list: all
    .filter(({ name }) => name.includes(search.trim()))
    .slice(0, MOST_HITS)
    .map(({ id, name }) => ({ id, name })),
})

const schoolsOf = (level: number) => schools.filter((school) => school.level === level)

/**
 * The level must fit as well as the number: 2002 asked for as a primary school ends in the error.
 */
const schoolOf = (id: number, level: number) =>
  schoolsOf(level).find((school) => school.number === id) ?? fail(errorCode.ERR_TOOL_NOT_FOUND_SCHOOL)

/**
 * Names come in the order of `schools`, not of `ids`. An id given twice yields one name, and an id
 * without a school yields none.
 */
const namesOf = (ids: number[]) => schools.filter((school) => ids.includes(school.number)).map(({ name }) => ({ name }))

on('querySchoolList', { takes: { search: text, type: number } }, ({ data }) => {
  const all = schoolsOf(data.type).map((school) => ({ id: school.number, name: school.name }))
  return hitsAmong(all, data.search)
})

on('queryHousingList', { takes: { search: text } }, ({ data }) => hitsAmong(estates, data.search))

on('getSchoolListByAddress', { takes: { address_id: number } }, ({ data }) => {
  const estate = estates.find(({ id }) => id === data.address_id) ?? fail(errorCode.ERR_TOOL_NOT_FOUND_HOUSE)
  // An estate with an empty district, such as the last one, gets area_id 0 and an empty school
  // list.
  return {
    address: estate.name,
    area_id: districts.find(({ name }) => name === estate.district)?.id ?? 0,
    name: estate.district,
    school_list: namesOf(estate.schools),
  }
})

on('getHousingListBySchool', { takes: { school_id: number } }, ({ data }) => {
  const school = schoolOf(data.school_id, SchoolLevel.Primary)
  const qualified = estates.filter((estate) => estate.schools.includes(school.number))
  return {
    school_name: school.name,
    area_id: school.areaId,
    name: school.district,
    housing_list: qualified.map(({ name, price }) => ({ name, price })),
  }
})

on('getUpgradeSchoolList', { takes: { school_id: number, type: number } }, ({ data }) => {
  const school = schoolOf(data.school_id, data.type)
  // Reads the pairs in both directions, so the same code serves either level. In the direct pairs
  // 1001 leads to 2002, while 2002 leads back to 1001 and 1002.
  const partnersIn = (pairs: number[][]) =>
    namesOf(pairs.flatMap((pair) => (pair.includes(school.number) ? pair.filter((id) => id !== school.number) : [])))
  return {
    school_name: school.name,
    school_district_name: school.district,
    direct_school_list: partnersIn(promotions.direct),
    upgrade_school_list: partnersIn(promotions.allocated),
  }
})
