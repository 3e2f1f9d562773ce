/*
 * Shows the screen while the server refuses `getIdentityCertification`, and waits for the text
 * that follows. ERR_USER_NOT_IDENTIFY has to lead to the call to sign, while another refusal
 * counts as a failure to load.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import RealNameScreen from './RealNameScreen.vue'

test.each([
  ['asked to sign by the one code for no contract', errorCode.ERR_USER_NOT_IDENTIFY, '实名认证之后才可提现'],
  ['not asked to sign again by any other', errorCode.ERR_NOT_FOUND_USER, '加载失败'],
])('a user is %s', async (_, code, text) => {
  actAs()
  fakeServer({ getIdentityCertification: refusal(code) })
  const { page, find } = showOnPage(RealNameScreen)
  page.load()
  await vi.waitFor(() => expect(find('div')?.textContent).toContain(text))
})
