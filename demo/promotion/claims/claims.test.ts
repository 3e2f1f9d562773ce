// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eNewsType } from '../../../src/core/user/enums.ts'
import { forgetEverything } from '../../frame/store.ts'
import { send, signIn } from '../../frame/testClient.ts'
import { keepFile } from '../../frame/uploads.ts'
import { noticesOf } from '../../people/notices/store.ts'
import { purseOf } from '../../wallet/purse.ts'
import { decideClaim } from './claims.ts'

// Without this a claim filed by one case would still be open in the next and have it refused.
beforeEach(forgetEverything)

/**
 * Signs in a member and prepares a claim that passes every check; a case then overrides the one
 * field it wants to break.
 */
async function claimant() {
  const token = await signIn('13800000003')
  const amount = async () => (await send('shopIncomeApplyAmount', {}, token)).body.apply_amount
  // The pictures are really stored, since a claim accepts just names that the uploads know. Three
  // is the least number allowed.
  const pic_list = [1, 2, 3].map(() => keepFile('reply_pic', 'png', new Uint8Array()))
  const sound = { apply_amount: await amount(), pic_list, article_list: [{ id: 't1901', type: 1 }] }
  const claim = async (changes = {}) => (await send('shopIncomApplySend', { ...sound, ...changes }, token)).retcode
  return { amount, claim }
}

// Each row spoils one thing: the amount, the number of pictures, pictures that were not uploaded,
// and a work that the claimant may not offer.
test.each([
  [{ apply_amount: 1 }, errorCode.ERR_DISTRIBUTOR_INCOME_APPLY_AMOUNT],
  [{ pic_list: [] }, errorCode.ERR_MSG_PARAM],
  [{ pic_list: ['a.png', 'b.png', 'c.png'] }, errorCode.ERR_MSG_PARAM],
  [{ article_list: [{ id: 't1101', type: 1 }] }, errorCode.ERR_MSG_PARAM],
])('refuses a claim with %j', async (changes, code) => {
  expect(await (await claimant()).claim(changes)).toBe(code)
})

test.each(['passed', 'refused'])('a claim holds its income until it is %s, which happens once', async (outcome) => {
  const { amount, claim } = await claimant()
  // Taken before the claim, as the figures to compare with after the decision.
  const [due, { balance }] = [await amount(), { ...purseOf('10003') }]
  // The entries are awaited in turn. The second claim repeats the old amount, yet the open claim
  // is noticed first, and the amount on offer has dropped to 0.
  expect([await claim(), await claim(), await amount()]).toEqual([errorCode.OK, errorCode.ERR_HAD_APPLY_CASH, 0])

  // The new claim has id 3, after two seeded ones. Its second decision changes nothing, because it
  // is no longer under review.
  expect([decideClaim('3', outcome), decideClaim('3', 'passed')]).toEqual([true, false])
  // A passed claim moves the sum to the purse; a refused one pays nothing and makes the same sum
  // claimable again.
  expect([purseOf('10003').balance - balance, await amount()]).toEqual(outcome === 'passed' ? [due, 0] : [0, due])
  const key = outcome === 'passed' ? 'shouyishenhe_notice_tips1' : 'shouyishenhe_notice_tips2'
  expect(noticesOf('10003', eNewsType.distribution)[0]?.facts).toMatchObject({ parame_list: { 0: key } })
})

test("nobody reads another's claim", async () => {
  // The answer is the same as for an id that does not exist, so it does not tell that the claim is
  // there.
  const { retcode } = await send('shopIncomApplyDetail', { apply_id: '1' }, await signIn('13800000011'))
  expect(retcode).toBe(errorCode.ERR_TARGET_NOT_EXISTS)
})
