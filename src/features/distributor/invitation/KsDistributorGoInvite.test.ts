/*
 * Mounts the invitation with and without an activity, and follows a tap on the copy button to the
 * text that reaches the clipboard.
 */
import { expect, test, vi } from 'vitest'
import { getAppConfig } from '@/core/server/config'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import KsDistributorGoInvite from './KsDistributorGoInvite.vue'

test("the copied link leads to the activity's landing page in the inviter's name", async () => {
  fakeServer()
  actAs()
  await getAppConfig()
  const copy = vi.spyOn(navigator.clipboard, 'writeText')
  const onClose = vi.fn()
  const inviteActivityData = { share_title: '邀请', share_desc: '' }
  const invitation = { userId: 'me', userName: '林**', inviteActivityId: '7', inviteActivityData }
  const page = showOnPage(KsDistributorGoInvite, { ...invitation, onClose })
  await vi.dynamicImportSettled()
  await expect.poll(page.dialog).toContain('图文邀请')
  page.tap('复制链接')

  // The name 林** arrives percent-encoded, with each asterisk turned into an underscore.
  await expect
    .poll(() => copy.mock.lastCall?.[0])
    .toContain('invitation-download?activityId=7&uid=me&name=%E6%9E%97__&home=1')
  expect(onClose).toHaveBeenCalledOnce()
})

// Nothing is tapped or awaited here, so both the toast and the closing must happen while the
// component is being mounted.
test('without an activity it says so, and closes', () => {
  const onClose = vi.fn()
  showOnPage(KsDistributorGoInvite, { onClose })
  expect([toastText(), onClose.mock.calls.length]).toEqual(['暂无邀请活动', 1])
})
