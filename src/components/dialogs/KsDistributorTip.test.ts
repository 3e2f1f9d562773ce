import { expect, it, vi } from 'vitest'
import { switchTab } from '@/kit/pages'
import { showOnPage } from '@/testing/onPage'
import KsDistributorTip from './KsDistributorTip.vue'

vi.mock('@/core/tables/dataMgr', () => ({
  getTextById: async (id: string, args: unknown) => `${id}: ${[args].flat().join()}`,
}))
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), switchTab: vi.fn() }))

const forbid_ts = new Date(2027, 4, 1, 8).getTime() / 1000

async function show(props: object) {
  const page = showOnPage(KsDistributorTip, { ...props })
  await vi.dynamicImportSettled()
  return page
}

it.each([
  ['fenxiao_forbidden_tip1: 2027-05-01 08:00:00我知道了', { is_falg: 1, forbid_ts }],
  ['fenxiao_forbidden_tip2: 138,2027-05-01 08:00:00我知道了', { apply: 1, iphone: '138', forbid_ts }],
  ['', { apply: 1 }],
  ['', { forbid_ts }],
])('says "%s"', async (text, props) => {
  expect((await show(props)).dialog()).toBe(text)
})

it('leaves for the home tab where the screen is closed to who is suspended', async () => {
  for (const back of [0, 1]) {
    const onHidenTip = vi.fn(() => expect(switchTab).not.toHaveBeenCalled())
    const page = await show({ is_falg: 1, back, onHidenTip })
    page.tap('我知道了')
    expect(onHidenTip).toHaveBeenCalledOnce()
    expect(switchTab).toHaveBeenCalledTimes(back)
  }
})
