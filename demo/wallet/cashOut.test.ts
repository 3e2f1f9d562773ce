// @vitest-environment node
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eNewsType } from '../../src/core/user/enums.ts'
import { enter } from '../account/login.ts'
import { codeFor } from '../account/sms.ts'
import { userOfToken } from '../account/users.ts'
import { returnReward } from '../answers/questions/rewards.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { noticesOf } from '../people/notices/store.ts'
import { threads } from '../reading/threads.ts'
import { changePurse, purseOf } from './purse.ts'

// The tests change purses, contracts and daily counts, so each has to start from a fresh store.
beforeEach(forgetEverything)

/**
 * The phone number of account 10008, which has a contract from the start and so gets as far as the
 * later checks.
 */
const SIGNED = '13800000008'
/**
 * The default account is one that checkAccount accepts, so a test that is about something else
 * needn't name any.
 */
const cashOut = async (token: string, money: number, code = 'zhou@example.com') =>
  (await send('balanceCashOut', { money, code, platform: 3, h5_type: 1 }, token)).retcode
const submit = async (token: string, id_number: string) =>
  (await send('cashOutSignContractREZ', { id_number, real_name: '林晓' }, token)).retcode

// The rows follow the order of the handler's checks: contract, amount, account. An undefined
// account takes the default. 1,000,000 fen lies below the limit of a single cash-out, so there it
// is the balance that refuses.
test.each([
  [PARENT, 100, undefined, errorCode.ERR_USER_NOT_IDENTIFY],
  [SIGNED, 99, undefined, errorCode.ERR_CASH_OUT_MONEY],
  [SIGNED, 100.5, undefined, errorCode.ERR_CASH_OUT_MONEY],
  [SIGNED, 1_000_000, undefined, errorCode.ERR_CASH_OUT_MONEY],
  [SIGNED, 100, '13800000004', errorCode.ERR_CASH_OUT_THIRD_DESC],
  [SIGNED, 100, 'nobody', errorCode.ERR_CASH_OUT_THIRD_DESC],
])('%s is refused %d fen to %s, and keeps them', async (phone, money, account, code) => {
  // Reads the purses of both accounts used in the rows, so one comparison serves them all.
  const balances = () => [purseOf('10001').balance, purseOf('10008').balance]
  const before = balances()
  expect(await cashOut(await signIn(phone), money, account)).toBe(code)
  expect(balances()).toEqual(before)
})

test('a day has three cash-outs of at most 50,000 yuan, and the records add up to the balance', async () => {
  const token = await signIn(SIGNED)
  // Lifts the balance above the limit of 5,000,000 fen, so that 5,000,001 is refused for the limit
  // and not for lack of money.
  changePurse('10008', 'balance', 6_000_000, '系统调整')
  const codes = []
  // One after the other, as each result depends on those before. The refused first try must not
  // use up one of the three, so only the fifth is one too many.
  for (const money of [5_000_001, 5_000_000, 100, 100, 100]) codes.push(await cashOut(token, money))
  expect(codes).toEqual([errorCode.ERR_CASH_OUT_MONEY, 0, 0, 0, errorCode.ERR_CASH_OUT_TIME])

  const { list } = (await send('balanceRecordFilter', { anchor: '', page_size: 99, type: -1, way: -1 }, token)).body
  // Records of type 1 add to the balance and the others take from it. The sum is right only if the
  // page of 99 holds them all.
  const total = list.reduce((sum, { type, money }) => sum + (type === 1 ? money : -money), 0)
  expect([list.length, total]).toEqual([29, purseOf('10008').balance])
})

test('a cash-out leaves a notice with its amount', async () => {
  await cashOut(await signIn(SIGNED), 1250)
  const [notice] = noticesOf('10008', eNewsType.systemNotice)
  // 1250 fen are written as 12.50 yuan. The time is that of the cash-out, so any number will do.
  expect(notice?.facts.parame_list).toEqual(['withdraw_result_message1', expect.any(Number), '12.50'])
})

test('a new user has had her first coins since she registered, whenever she looks', async () => {
  // Only Date is replaced; real timers go on, so nothing that waits for one gets stuck.
  vi.useFakeTimers({ toFake: ['Date'], now: 1_700_000_000_000 })
  // Registered at once, so the real clock comes back even if an expectation fails.
  onTestFinished(() => void vi.useRealTimers())
  const { token } = enter('13911110001', userOfToken('empty')!)
  // A day goes by before the first look, yet the record must bear the time of registration:
  // 1,700,000,000,000 milliseconds are 1,700,000,000 seconds.
  vi.advanceTimersByTime(86_400_000)
  const { list } = (await send('myGoldRecord', { anchor: '', page_size: 9 }, token)).body
  expect(list).toMatchObject([{ desc: '新人注册奖励', gold: 100, ts: 1_700_000_000 }])
})

test('a question is offered only while its reward can be won', async () => {
  const token = await signIn(PARENT)
  const offered = async () => (await send('baclanceInfo', { anchor: '', page_size: 99 }, token)).body.ask_list
  const [first, ...others] = await offered()
  // Once its reward is returned, the first question must go, and the others must keep their order.
  returnReward(threads().find(({ id }) => id === first?.id)!)
  expect(await offered()).toEqual(others)
})

test('the marks of the balance are answered once more, then cleared without those of the coins', async () => {
  const token = await signIn(PARENT)
  changePurse('10001', 'balance', 50, '系统调整')
  const look = async () => (await send('myInfo', { author_id: '', is_balance_reset: 1 }, token)).body
  // The request that asks for the reset still gets the old figures; only the next one finds them
  // at 0. The coins keep 60 and their mark, since the request names the balance alone.
  expect(await look()).toMatchObject({ my_balance: 1300, new_balance: 1 })
  expect(await look()).toMatchObject({ my_balance: 0, new_balance: 0, my_gold: 60, new_gold: 1 })
})

test('a contract takes a free ID number and the right code, and the number comes back masked', async () => {
  const token = await signIn(PARENT)
  const confirm = async (code: string) => (await send('cashOutConfirmContractREZ', { code }, token)).retcode
  // This number belongs to an account already, while the next one is free and ends in X, which is
  // allowed as the last character.
  expect(await submit(token, '110101199001010008')).toBe(errorCode.ERR_USER_ID_NUMBER_HAVE_ACCOUNT)
  expect(await submit(token, '11010119900101001X')).toBe(errorCode.OK)
  expect(await confirm('wrong!')).toBe(errorCode.ERR_SIGN_CONTRACT_REZ_WRONG_VERIFY_CODE)
  // The wrong try before must not spoil the code. codeFor reads it where a user would look at the
  // phone.
  expect(await confirm(codeFor(PARENT)!)).toBe(errorCode.OK)
  // Only the first three and the last four characters stay readable.
  expect((await send('getIdentityCertification', {}, token)).body).toEqual({ name: '林晓', id: '110***********001X' })
  // Once the contract is signed, another number is refused too.
  expect(await submit(token, '110101199001010016')).toBe(errorCode.ERR_CASH_OUT_SIGN_ALREADY)
})

test('refused identities use up the submissions of the day', async () => {
  const token = await signIn(PARENT)
  // An unaccepted number, one with letters and an empty one each cost a submission, although none
  // leads to a contract.
  for (const number of ['110101199001010024', '1101011990010100AB', '']) {
    expect(await submit(token, number)).toBe(errorCode.ERR_CASH_COUT_SIGN_ERROR)
  }
  // The fourth submission is refused for the count, whatever the number is.
  expect(await submit(token, '110101199001010016')).toBe(errorCode.ERR_CASH_COUT_SIGN_COUNT_MAX)
})
