/*
 * Exercises what the cash invitation's landing page asks of its module, with a fake server giving
 * the replies: the wording with and without a known inviter, the refusal of a phone number, and
 * the escaping of the activity's id in the app's link.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { appLinkOf, loadLanding, sendStatisticDownLoad } from './landing'

const LINK = { _id: '7', uid: 'u1', stencilId: '103' }

test.each([
  [[{ name: '林' }], '林送您红包'],
  [[], ''],
])('the inviter %j makes the message "%s"', async (user_list, message) => {
  actAs()
  const list = [{ parame_json: { data: { share_page_tip: '{1}送您红包' } } }]
  fakeServer({ getUserInfos: { user_list }, cmdActivityFilter: { list } })
  expect(await loadLanding(LINK)).toMatchObject({ message })
})

// The malformed number is turned down before anything is sent, hence 0 requests. The well-formed
// one reaches the server, whose code for an earlier invitation picks the second text.
test.each([
  ['12345', '请输入有效有机号码', 0],
  ['13911112222', '已经邀请过', 1],
])('the number %s is refused with "%s"', async (phone, message, requests) => {
  actAs()
  const server = fakeServer({ cmdInviteDownload: refusal(errorCode.ERR_HAVE_INVITE_DOWNLOAD) })
  expect(await sendStatisticDownLoad(LINK, phone)).toBe(false)
  expect(toastText()).toBe(message)
  expect(server.arrived).toHaveLength(requests)
})

test("the id of a link can't add to the app's link", () => {
  expect(appLinkOf({ _id: '7&x=1' })).toBe('velmora://packageTools/activity/activity?activityId=7%26x%3D1&share=1')
})
