/*
 * Checks when the suspension dialog appears, what it says and how it is left. Each case mounts it
 * with its own props under fake timers and reads the text of the dialog, where an empty text means
 * that nothing is shown.
 */
import { expect, it, vi } from 'vitest'
import { switchTab } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import KsDistributorTip from './KsDistributorTip.vue'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), switchTab: vi.fn() }))

/**
 * Made from local time (month 4 is May) and cut to seconds, so the expected text holds in every
 * time zone.
 */
const forbid_ts = new Date(2027, 4, 1, 8).getTime() / 1000

async function show(props: object) {
  vi.useFakeTimers()
  fakeServer()
  const page = showOnPage(KsDistributorTip, { ...props })
  await vi.advanceTimersByTimeAsync(0)
  return page
}

it.each([
  [/^您的账号.*预计2027-05-01 08:00:00解禁我知道了$/, { is_falg: 1, forbid_ts }],
  [/^手机号138.*预计2027-05-01 08:00:00解禁我知道了$/, { apply: 1, iphone: '138', forbid_ts }],
  [/^$/, { apply: 1 }],
  [/^$/, { forbid_ts }],
])('says %s', async (text, props) => {
  expect((await show(props)).dialog()).toMatch(text)
})

it('leaves for the home tab where the screen is closed to suspended users', async () => {
  for (const back of [0, 1]) {
    // The check inside the callback fixes the order: the page hears of the hidden tip before the
    // tab is switched.
    const onHidenTip = vi.fn(() => expect(switchTab).not.toHaveBeenCalled())
    const page = await show({ is_falg: 1, back, onHidenTip })
    page.tap('我知道了')
    expect(onHidenTip).toHaveBeenCalledOnce()
    // Calls add up over both rounds: none after `back` 0, one after `back` 1. The rounds can't be
    // swapped.
    expect(switchTab).toHaveBeenCalledTimes(back)
  }
})
