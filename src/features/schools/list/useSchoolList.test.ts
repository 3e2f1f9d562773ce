/*
 * Drives the school list on a test page against a fake server, and checks both the ids that it
 * shows and the queries that it sends. Loading runs by itself once the list is open, so the tests
 * poll until an id or a query turns up before they go on. The last test needs no server, as it
 * calls the two bound helpers of the filter directly.
 */
import { beforeEach, expect, test } from 'vitest'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { fakeServer, offline, pending } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { LodgeExtern, SchoolLevel, SchoolRool } from '../enums'
import { NO_FILTER, pushBounds, readBound } from './filter'
import { useSchoolList } from './useSchoolList'

beforeEach(() => actAs())

/**
 * Without ids it gives an empty page. The anchor is what the next query has to send back, and "0"
 * tells that nothing follows.
 */
const pageOf = (anchor: string, ...ids: string[]) => ({ anchor, schoolInfos: ids.map((id) => ({ id })) })

function openList() {
  const list = useOnPage(useSchoolList)
  // Ids of one letter joined to a string show order, repeats and gaps at once. It is a function so
  // that a poll reads the items afresh.
  return { ...list, ids: () => list.schools.items.map(({ id }) => id).join('') }
}

test('each level keeps its filter, and what sets no limit goes out as the server expects it', async () => {
  const server = fakeServer({ getSchoolInfos: pageOf('0', 'a') })
  const lastQuery = () => server.sent('getSchoolInfos').at(-1)
  // This has to come before the list opens, because the keyword is read from there only once,
  // during setup.
  commitTemporaryConfig('schoolKeyWord', '松果')
  const { level, filter, districts, ids } = openList()
  await expect.poll(ids).toBe('a')
  const unfiltered = {
    anchor: '',
    provinceId: 110000,
    cityId: -1,
    districtId: -1,
    schoolProperty: -1,
    secondaryProperty: -1,
    schoolLevel: SchoolLevel.Primary,
    minAgeReq: -1,
    maxAgeReq: -1,
    schoolRool: -1,
    minScore: -1,
    maxScore: -1,
    lodge: -1,
    name: '松果',
    search_type: -1,
  }
  expect(lastQuery()).toEqual(unfiltered)

  // The county found in `districts` supplies both 110100 as city and 110108 as district. `NoRool`
  // goes out as -1 like an unset roll, while `NoLimit` for lodge goes out as 0, and a lowest age
  // of 0 stays 0.
  filter.value = {
    ...NO_FILTER,
    county: districts.value.find(({ name }) => name === '海淀区'),
    schoolRoll: SchoolRool.NoRool,
    lodge: LodgeExtern.NoLimit,
    ages: { min: 0, max: 12 },
  }
  const filtered = { ...unfiltered, cityId: 110100, districtId: 110108, lodge: 0, minAgeReq: 0, maxAgeReq: 12 }
  await expect.poll(lastQuery).toEqual(filtered)
  // This level has no filter of its own yet, so everything but the level falls back to the
  // unfiltered values.
  level.value = SchoolLevel.High
  await expect.poll(lastQuery).toEqual({ ...unfiltered, schoolLevel: SchoolLevel.High })
  level.value = SchoolLevel.Primary
  await expect.poll(lastQuery).toEqual(filtered)
  expect(getTemporaryConfig('schoolScreen')).toEqual(filtered)
})

test('neither a failure nor a page of repeats ends the list, but an empty page does', async () => {
  const server = fakeServer({ getSchoolInfos: pageOf('1', 'a', 'b', 'a') })
  const { schools, ids } = openList()
  await expect.poll(ids).toBe('ab')
  // The failure leaves anchor "1" in place, so it is asked for twice. The page with only "b" adds
  // nothing but moves on to "2", the next adds "c" and leads to "3", and the empty one ends the
  // list.
  for (const answer of [offline, pageOf('2', 'b'), pageOf('3', 'a', 'c'), pageOf('4')]) {
    server.answer({ getSchoolInfos: answer })
    await schools.more()
  }
  expect([ids(), schools.state]).toEqual(['abc', 'ended'])
  expect(server.sent('getSchoolInfos').map(({ anchor }) => anchor)).toEqual(['', '1', '1', '2', '3'])

  // The "c" was on show before, yet it must stay: a refreshed page is not compared with the rows
  // it replaces.
  server.answer({ getSchoolInfos: pageOf('0', 'c') })
  await schools.refresh()
  expect([ids(), schools.state]).toEqual(['c', 'ended'])
})

test('a late page does not land under another level', async () => {
  const late = pending<ReturnType<typeof pageOf>>()
  const next = pending<ReturnType<typeof pageOf>>()
  const server = fakeServer({ getSchoolInfos: ({ schoolLevel }) => (schoolLevel === 1 ? late : next).answer() })
  const { level, ids } = openList()
  // The first request must be under way before the level changes, or there would be no late page.
  await expect.poll(() => server.arrived).toHaveLength(1)
  level.value = SchoolLevel.Middle
  late.resolve(pageOf('1', 'p'))
  await expect.poll(() => server.arrived).toHaveLength(2)
  expect(ids()).toBe('')
  next.resolve(pageOf('0', 'm'))
  await expect.poll(ids).toBe('m')
})

test('a typed bound is its digits, and takes along the bound that it has crossed', () => {
  // Text without a digit counts as 0, the minus sign is dropped, and a number that is too long
  // stops at 1,000,000,000.
  expect(['a1b2', '岁', '-3', '99999999999'].map(readBound)).toEqual([12, 0, 3, 1_000_000_000])
  // The second argument names the bound that was typed. That one holds and the other moves to it:
  // 9 as minimum lifts the maximum from 6 to 9.
  expect(pushBounds({ min: 9, max: 6 }, 'min')).toEqual({ min: 9, max: 9 })
  expect(pushBounds({ min: 9, max: 6 }, 'max')).toEqual({ min: 6, max: 6 })
  expect(pushBounds({ min: 6, max: 9 }, 'max')).toEqual({ min: 6, max: 9 })
})
