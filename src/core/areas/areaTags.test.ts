/*
 * Tests the user's area tags against a fake server that knows a few test areas. The module under
 * test is imported once and keeps its state, so each test begins with a login event, which empties
 * the tags and forgets the last fetch. Tests then change what the server answers and watch which
 * tags survive.
 */
import { beforeEach, expect, it } from 'vitest'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { testAreas } from '@/testing/testAreas'
import * as areaTags from './areaTags'
import type { AreaTag } from './commands'
import { eAreaTagType } from './enums'

const { All, Selection, Auto, ChildFiles } = eAreaTagType
const SHIJIAZHUANG = '1301'
const HAIDIAN = '110108'
const CHANGAN = '130102'

let server: ReturnType<typeof fakeServer>
let stored: AreaTag[]

beforeEach(() => {
  stored = []
  // The list is given by a function, so that it is looked up on each request and a test can assign
  // "stored" later.
  server = fakeServer({ getMyAreaTags: () => ({ list: stored }), setMyAreaTag: {} }, testAreas)
  sendEvent(eEventType.LOGIN_SUCCESS)
})

it('keeps one chosen and one located area, and those of all children', async () => {
  stored = [
    { type: Auto, id: HAIDIAN },
    { type: ChildFiles, id: CHANGAN },
    { type: ChildFiles, id: HAIDIAN },
  ]
  expect((await areaTags.getMyCurLocation())?.dataId).toBe(HAIDIAN)
  expect(await areaTags.isExistenceNameInMyLocation('长安')).toBe(true)
  expect(await areaTags.isExistenceNameInMyLocation('上海')).toBe(false)

  await areaTags.setMyAreaTagList(Selection, HAIDIAN)
  expect(await areaTags.setMyAreaTagList(Selection, SHIJIAZHUANG)).toBe(true)
  expect(areaTags.getMyAreaTagList(Selection)).toEqual([SHIJIAZHUANG])
  // Ordered as chosen, located, children; Haidian occurs in two lists but appears once.
  expect(areaTags.getMyAreaTagList(All)).toEqual([SHIJIAZHUANG, HAIDIAN, CHANGAN])
  // A refresh would bring back the server's list, which has no chosen area.
  expect((await areaTags.getMyCurLocation(false))?.dataId).toBe(SHIJIAZHUANG)
})

it('changes nothing when the server refuses or does not answer, and sends no unknown area', async () => {
  await areaTags.setMyAreaTagList(Selection, HAIDIAN)
  expect(await areaTags.setMyAreaTagList(Selection, '99')).toBeUndefined()
  // The unknown code "99" was stopped before sending, so just the first change is on record.
  expect(server.sent('setMyAreaTag')).toEqual([{ type: Selection, id: HAIDIAN }])

  server.answer({ setMyAreaTag: refusal(1), getMyAreaTags: offline })
  expect(await areaTags.setMyAreaTagList(Selection, CHANGAN)).toBeUndefined()
  // This call refreshes by default; as the server can't be reached, the tags fetched and set
  // before remain.
  expect((await areaTags.getMyCurLocation())?.dataId).toBe(HAIDIAN)
})

it('forgets the areas of the former user, also those that arrive late', async () => {
  stored = [{ type: Selection, id: HAIDIAN }]
  await areaTags.getMyCurLocation()
  // An answer that is held back until the test resolves it.
  const lateTags = pending<{ list: AreaTag[] }>()
  server.answer({ getMyAreaTags: lateTags.answer })
  const late = areaTags.getMyCurLocation()
  // The second request must have arrived before the login, so that it still holds the former
  // user's lists.
  await expect.poll(() => server.arrived).toHaveLength(2)
  sendEvent(eEventType.LOGIN_SUCCESS)
  // Arrives after the login and lands in lists that are no longer the current ones.
  lateTags.resolve({ list: stored })
  await late
  expect(areaTags.getMyAreaTagList(All)).toEqual([])
  server.answer({ getMyAreaTags: { list: [] } })
  // Null, not undefined: the server did answer, and the user has no place.
  expect(await areaTags.getMyCurLocation(false)).toBeNull()
})

it('knows no place while the server does not tell, and asks again', async () => {
  server.answer({ getMyAreaTags: refusal(1) })
  // Undefined means that the place is unknown, as opposed to null for a user without one.
  expect(await areaTags.getMyCurLocation(false)).toBeUndefined()
  server.answer({ getMyAreaTags: { list: [{ type: Selection, id: HAIDIAN }] } })
  // A failed fetch is forgotten, so asking again needs no explicit refresh.
  expect((await areaTags.getMyCurLocation(false))?.dataId).toBe(HAIDIAN)
})
