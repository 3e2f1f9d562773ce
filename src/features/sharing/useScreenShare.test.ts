/*
 * Runs useScreenShare on a test page and watches what it hands to the share module. One test
 * covers the platform's menu when descriptions arrive out of order, the other the texts of each
 * channel in the sheet.
 */
import { expect, it, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { eShareType } from '@/core/share/enums'
import { EasyShare, type ShareData, setupShareData } from '@/core/share/share'
import { useOnPage } from '@/testing/onPage'
import { useScreenShare } from './useScreenShare'

// Spying keeps the real functions at work and records their calls.
vi.mock('@/core/share/share', { spy: true })

const offeredTitle = () => vi.mocked(setupShareData).mock.lastCall?.[0].title
const titled = (title: string): ShareData => ({ path: '/thing?share=1', title, desc: '摘要', imageUrl: 'thing.png' })

it("offers the platform's menu what the screen shows now, also when an earlier description comes later", async () => {
  const shown = ref('旧')
  // A placeholder until the promise below puts its resolver here, so the test decides when the old
  // description arrives.
  let describeOld = (_: ShareData) => {}
  const old = new Promise<ShareData>((resolve) => (describeOld = resolve))
  useOnPage(() => useScreenShare(() => (shown.value === '旧' ? old : Promise.resolve(titled(shown.value)))))
  // The description reads this ref before it waits, so the change starts a new run and marks the
  // old one as outdated.
  shown.value = '新'
  await expect.poll(offeredTitle).toBe('新')
  describeOld(titled('旧'))
  // Gives the outdated run time to continue; otherwise a late offer of the old title would go
  // unnoticed.
  await old
  await nextTick()
  expect(offeredTitle()).toBe('新')
})

it.each([
  [eShareType.wechat, '标题'],
  [eShareType.friends, '快来看标题'],
])('shares through channel %s under its own title', async (type, heading) => {
  // Stubbed, so that nothing is really shared.
  vi.mocked(EasyShare).mockReturnValue(undefined)
  const { onShare } = useOnPage(() =>
    useScreenShare(
      async () => titled('标题'),
      (channel, { title }) => (channel.type === eShareType.friends ? { title: `快来看${title}` } : undefined),
    ),
  )
  await onShare({ type })
  expect(EasyShare).toHaveBeenLastCalledWith({ type }, heading, '摘要', 'thing.png', expect.stringContaining('/thing?'))
})
