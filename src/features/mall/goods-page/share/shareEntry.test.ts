/*
 * Opens the same distributor link twice as a visitor without a bound phone and compares what was
 * stored and reported.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { writeStorage } from '@/kit/io/storage'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { readVisit } from '../visit'
import { reportShareEntry } from './shareEntry'

test("a distributor's link counts each visit, and a new visitor once", async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const server = fakeServer({
    cmdbrowseShare: {},
    cmdMarketShareRegUser: {},
    cmdMarketShareView: {},
    shopShareBrowse: {},
  })
  actAs(USER_AUTH.VISTOR)
  writeStorage('newVisitorLogin', 'true')
  // The two sharers differ on purpose: share_uid is the one credited as distributor, while the
  // view report names url_share_user_id.
  const query = { productId: 'g1', share: '1', share_uid: 'u1', url_share_user_id: 'u2', page_id: 't7' }

  reportShareEntry(readVisit(query), query)
  reportShareEntry(readVisit(query), query)
  await vi.runAllTimersAsync()

  expect(getTemporaryConfig('distributorShare')).toEqual({ itemId: 'g1', pageId: 't7', shareUid: 'u1' })
  // The first call empties newVisitorLogin, so the second credits nobody, though it stores the
  // distributor again.
  expect(server.sent('cmdMarketShareRegUser')).toEqual([
    { item_id: 'g1', page_id: 't7', page_type: 1, share_uid: 'u1' },
  ])
  expect(server.sent('cmdMarketShareView')).toMatchObject([{ share_uid: 'u2' }, { share_uid: 'u2' }])
  expect(server.sent('cmdbrowseShare')[0]).toMatchObject({ page_id: 'g1', share_user_id: 'u1', item_id: 'g1' })
})
