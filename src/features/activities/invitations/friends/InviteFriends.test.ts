/*
 * Mounts the invite-friends page against a fake server and reads its totals from the DOM. The
 * requests for the totals and for the user are answered separately, so one can fail while the
 * others succeed.
 */
import { expect, test } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import InviteFriends from './InviteFriends.vue'

test('a failed total is no 0 and stops no other, and "去邀请" fetches the user who could not be had', async () => {
  actAs()
  let askedForUser = 0
  fakeServer({
    cmdActivityFilter: { list: [{ parame_json: {} }] },
    cmdActivityGoldRecord: offline,
    cmdActivityBalanceRecord: { total_balance: 1250, prompt_invite_income: 250 },
    cmdActivityInviteRecord: { total_invite: 3 },
    // The counter is still 0 at the first request, which therefore fails; the second one, caused
    // by the tap, gets the user.
    getUserInfos: () => (askedForUser++ ? { user_list: [{ uid: 'me', name: '林' }] } : offline()),
  })
  const { find, tap, dialog } = showOnPage(InviteFriends, { itemId: '7' })
  await expect.poll(() => askedForUser).toBe(1)
  // 3 friends, 1250 fen as 12.5 and 250 fen as ↑2.50 appear, while the failed coins offer a retry.
  expect(find('.totals')?.textContent).toMatch(/3.*12\.5.*↑2\.50.*重试/s)

  tap('去邀请')
  await expect.poll(dialog, { timeout: 10_000 }).toContain('图文邀请')
})

test('a total that the server leaves out is 0', async () => {
  actAs()
  fakeServer({
    cmdActivityFilter: { list: [{ parame_json: {} }] },
    cmdActivityGoldRecord: {},
    cmdActivityBalanceRecord: {},
    cmdActivityInviteRecord: {},
    getUserInfos: { user_list: [] },
  })
  const { find } = showOnPage(InviteFriends, { itemId: '7' })
  const totals = () => [...find('.totals')!.querySelectorAll('b')].map((total) => total.textContent)
  await expect.poll(totals).toEqual(['0', '0', '0'])
})
