/*
 * Checks which district a page settles on when the link, the stored district and the buyer's own
 * choice compete, and when its list is open. Readings are asynchronous, so the tests poll for a
 * state before they act. The last test adds the content that hangs on the district and lets an old
 * answer arrive late.
 */
import { expect, test, vi } from 'vitest'
import { fakeServer, pending, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useDistrict, useDistrictContent } from './useDistrict'

const XICHENG = { Id: 2, Area: '西城区' }

async function opened(city: number, linkedId?: string) {
  const server = fakeServer({ getToolsStudentCity: { city }, setToolsStudentCity: {} })
  const district = useOnPage(() => useDistrict(linkedId))
  await expect.poll(() => district.record.state).toBe('ready')
  return { server, district }
}

// An id in the link that names no district falls back to the stored one; if that is unknown too,
// the list opens.
test.each([
  [3, '4', '朝阳区'],
  [3, undefined, '海淀区'],
  [3, '99', '海淀区'],
  [99, undefined, undefined],
])('with the stored district %i and %s in the link, the page shows %s', async (city, linkedId, name) => {
  const { district } = await opened(city, linkedId)
  expect(district.current?.Area).toBe(name)
  expect(district.isListOpen).toBe(!name)
})

test('without a district the list stays open until one is chosen, which is stored', async () => {
  const { server, district } = await opened(-1)
  // Two toggles leave the wish for the list at false, so only the lack of a district keeps it
  // open.
  district.toggleList()
  district.toggleList()
  expect(district.isListOpen).toBe(true)

  district.choose(XICHENG)
  expect(district).toMatchObject({ current: XICHENG, isListOpen: false })
  // Storing isn't awaited by choose, so the request is polled for.
  await expect.poll(() => server.sent('setToolsStudentCity')).toEqual([{ city: 2 }])
})

test('someone who came by a link can choose another district, until the page takes its district anew', async () => {
  const { district } = await opened(-1, '4')
  district.toggleList()
  expect(district.isListOpen).toBe(true)
  district.choose(XICHENG)
  // Taking anew forgets the choice, so the link's district 4 counts again.
  await district.takeAnew()
  expect(district.current?.Area).toBe('朝阳区')
})

test('a choice holds over a reading that was under way', async () => {
  const { district } = await opened(3)
  // This clears any earlier choice at once; the one made next is looked up only when the reading
  // ends, and so wins.
  const reading = district.takeAnew()
  district.choose(XICHENG)
  await reading
  expect(district.current).toEqual(XICHENG)
})

test('a failed reading is not taken for a user without a district', async () => {
  fakeServer({ getToolsStudentCity: refusal(1) })
  const district = useOnPage(useDistrict)
  await expect.poll(() => district.record.state).toBe('failed')
  // The list opens only in the state "ready", though there is no district here either.
  expect(district.isListOpen).toBe(false)
})

test('the late content of the district chosen before is dropped', async () => {
  fakeServer({ setToolsStudentCity: {} })
  const late = pending<string>()
  const load = vi.fn(async (areaId: number) => (areaId === XICHENG.Id ? '西城区的' : late.answer()))
  const { district, content } = useOnPage(() => {
    const district = useDistrict('4')
    return { district, content: useDistrictContent(district, load) }
  })
  // The load for district 4 must have begun before the choice, or there would be no late answer to
  // drop.
  await expect.poll(() => load).toHaveBeenCalledWith(4)

  district.choose(XICHENG)
  await expect.poll(() => content.value).toBe('西城区的')
  late.resolve('朝阳区的')
  // A timer runs after the pending promise callbacks, so the late answer has had its chance to
  // overwrite the content.
  await new Promise((settled) => setTimeout(settled))
  expect(content.value).toBe('西城区的')
})
