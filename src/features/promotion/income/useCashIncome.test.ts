/*
 * Drives the cash income composable on a test page against a fake server, with fake timers. The
 * server deals out numbered pages, so the first and last row ids show which pages are loaded. The
 * tests cover paging around a target order, new marks, and what remains usable when the summary,
 * the claims or the list fail.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { DataOf } from '@/core/server/contract'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { eApplyStatus } from '../claims/records'
import { eIncomeFilter } from './records'
import { useCashIncome } from './useCashIncome'

const { all, be_settled } = eIncomeFilter
/**
 * Advancing the fake clock asynchronously also lets pending promises finish, so replies have
 * arrived afterwards.
 */
const settle = () => vi.advanceTimersByTimeAsync(100)

beforeEach(() => {
  vi.useFakeTimers()
  actAs()
})

/** Every target lies on page 3, and a row's id is its place in the whole list. */
function pageFor({ anchor, target_order }: DataOf<'distributorIncomeFilter'>) {
  // A target overrides the anchor. Page 3 holds ids 30 to 39 and hands back anchor 4.
  const page = target_order ? 3 : Number(anchor)
  const list = Array.from({ length: 10 }, (_, place) => ({ _id: String(page * 10 + place) }))
  return { list, anchor: String(page + 1) }
}

async function opened(target = '', answers: Parameters<typeof fakeServer>[0] = {}) {
  // The answers of a test come last and so replace the defaults.
  const server = fakeServer({ distributorIncomeInfo: { prompt_ts: 50 }, distributorIncomeFilter: pageFor, ...answers })
  const cash = useOnPage(() => useCashIncome(target))
  await settle()
  const { list, earlier } = cash.tabs.value[0]!
  // Reads the server's log at the time of the call, so it includes requests sent after opening.
  const asked = () =>
    server.sent('distributorIncomeFilter').map((data) => [data.filter, data.anchor, data.target_order])
  return { server, cash, list, earlier, asked, span: () => `${list.items[0]?._id}-${list.items.at(-1)?._id}` }
}

// The span grows from 20-39 to 10-39, 10-49 and 0-49; the fourth step finds nothing earlier and
// sends no request.
it("opens on the target's page with the one before it, and grows both ways, a page at a time", async () => {
  const { cash, list, earlier, asked, span } = await opened('o1')
  expect(span()).toBe('20-39')

  for (const step of [earlier.more, list.more, earlier.more, earlier.more]) {
    // The doubled call checks that a list which is already loading doesn't fetch the same page
    // twice.
    void step()
    void step()
    await settle()
  }
  cash.showTabIndex(be_settled)
  await settle()
  expect([span(), list.items.length, earlier.state]).toEqual(['0-49', 50, 'ended'])
  // The target goes out with the first request of the full list alone; later pages and the other
  // tab leave it out.
  expect(asked()).toEqual([
    [all, '', 'o1'],
    ...['2', '1', '4', '0'].map((page) => [all, page, '']),
    [be_settled, '', ''],
  ])
})

it('shows the target although the page before it fails, and fetches that page at the next try', async () => {
  const { server, earlier, span } = await opened('o1', {
    // The target's request has no anchor and succeeds, while the page before it is asked for by
    // anchor and fails.
    distributorIncomeFilter: (data) => (data.anchor ? offline() : pageFor(data)),
  })
  expect(span()).toBe('30-39')
  server.answer({ distributorIncomeFilter: pageFor })
  void earlier.more()
  await settle()
  expect(span()).toBe('20-39')
})

it('takes the new marks off a tab when it is left or chosen again', async () => {
  const { cash } = await opened()
  cash.showTabIndex(be_settled)
  // Leaving a tab sets its prompt time to `Infinity`, and no row is later than that. The newly
  // opened tab keeps the summary's 50.
  expect([all, be_settled].map(cash.promptTime)).toEqual([Infinity, 50])
  // Choosing the shown tab again counts as leaving it, because the shown filter is marked seen
  // before the tab opens.
  cash.showTabIndex(be_settled)
  expect(cash.promptTime(be_settled)).toBe(Infinity)
  await settle()
})

it('lists without its summary, with no new marks and no tab under review', async () => {
  const { cash, span } = await opened('', { distributorIncomeInfo: offline })
  expect([span(), cash.summary.state, cash.promptTime(all)]).toEqual(['0-9', 'failed', Infinity])
  // The 待审核 tab depends on `is_pending` from the summary, so it is missing here.
  expect(cash.tabs.value.map(({ name }) => name)).toEqual(['全部', '待结算', '已到账'])
})

// `is_pending` makes the summary ask for the claims, and their failure hides the window although
// the list has brought one.
it('says nothing of when to claim until it is known whether that has been done', async () => {
  const { server, cash, list } = await opened('', {
    distributorIncomeInfo: { is_pending: 1 },
    shopIncomApplyList: offline,
  })
  expect(cash.claimWindow.value).toBeUndefined()
  server.answer({ shopIncomApplyList: { list: [{ status: eApplyStatus.underReview }] } })
  // Loading a page also refreshes a failed record, so refreshing the list is enough to bring the
  // claims back.
  void list.refresh()
  await settle()
  expect(cash.claimWindow.value?.isClaimed).toBe(true)
})

// Both ways must work: `retry` reloads the sums and opens the shown tab, while loading a page
// refreshes the failed summary.
it.each([
  ['the sums', (cash: ReturnType<typeof useCashIncome>) => cash.retry()],
  ['the list', (cash: ReturnType<typeof useCashIncome>) => void cash.tabs.value[0]?.list.more()],
])('a retry of %s brings both back', async (_, retry) => {
  const { server, cash, list } = await opened('', { distributorIncomeInfo: offline, distributorIncomeFilter: offline })
  expect([cash.summary.state, list.state]).toEqual(['failed', 'failed'])
  server.answer({ distributorIncomeInfo: { prompt_ts: 50 }, distributorIncomeFilter: pageFor })
  retry(cash)
  await settle()
  expect([cash.summary.state, list.state]).toEqual(['ready', 'more'])
})
