/*
 * Checks what two requests do beyond their answers: which refusals of an application sign the
 * applicant in, and where a refused look at a member leads.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { userInfo } from '@/core/session/userInfo'
import { switchTab } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { applyDistributor, getDirectDistributorDetail } from './distributorClient'

vi.mock('@/kit/pages', { spy: true })

const login = (uid: string) => ({ uid, token: `${'a'.repeat(32)}-2` })

// Signing in takes a listed code and both uid and token: the third row lacks the token, and the
// fourth has a code that isn't listed. The uids differ, so a login left by an earlier row can't
// pass for a new one.
test.each([
  [errorCode.ERR_COST_MONEY_NO_ENOUGH, login('u1'), true],
  [errorCode.ERR_DISTRIBUTOR_APPLY_PHONE_NO_USER, login('u2'), true],
  [errorCode.ERR_COST_MONEY_NO_ENOUGH, { uid: 'u3' }, false],
  [errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN, login('u4'), false],
])('an application refused with %i and %o signs the applicant in: %s', async (code, body, signsIn) => {
  fakeServer({ applyDistributor: refusal(code, { ...body, cost: 9899 }) })
  expect(await applyDistributor('u9', '13800000015', '1234')).toEqual([code, 9899, undefined])
  expect(userInfo.getUid === body.uid).toBe(signsIn)
})

test("a member of somebody else's team leads to the home tab", async () => {
  vi.mocked(switchTab).mockResolvedValue()
  fakeServer({ getDirectDistributorDetail: refusal(errorCode.ERR_NOT_MY_DIRECT_DISTRIBUTOR) })
  expect(await getDirectDistributorDetail('u1', '', 20)).toBeUndefined()
  expect(switchTab).toHaveBeenCalledWith('/pages/index/index')
})
