/*
 * Plays the carrier's service by hand: OpenLoginPage hands a callback to getLoginToken, and the
 * tests call it with one code after another until the promise settles. InitUmverify runs before
 * each test, as it picks up the service and registers the handler for the app's return.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { onAppResume } from '@/kit/app'
import { verifyService } from '@/kit/phone/verify'
import { CheckAvailable, GetVerifyToken, InitUmverify, OpenLoginPage } from './ksUmverify'

vi.mock('@/kit/app')
vi.mock('@/kit/pages')
vi.mock('@/kit/phone/verify')

type Service = NonNullable<ReturnType<typeof verifyService>>

const service = {
  isAvailable: vi.fn<Service['isAvailable']>(async () => true),
  getLoginToken: vi.fn<Service['getLoginToken']>(async () => {}),
  getVerifyToken: vi.fn<Service['getVerifyToken']>(),
  closePage: vi.fn(),
}
const result = (code: string) => JSON.stringify({ code })

/** What the carrier answers to the n-th request for its page. */
const answer = (request: number, code: string) => service.getLoginToken.mock.calls[request]![1](result(code))

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.mocked(verifyService).mockReturnValue(service)
  InitUmverify()
})

it.each(['600000', '700000', '700001', '600011'])('answers code %s, and closes the page', async (code) => {
  const login = OpenLoginPage()
  // These two codes leave the promise pending and the page open; only a code from the list ends
  // the login.
  answer(0, '600001')
  answer(0, '700002')
  expect(service.closePage).not.toHaveBeenCalled()
  answer(0, code)
  expect(await login).toBe(result(code))
  expect(service.closePage).toHaveBeenCalledOnce()
})

it('asks again when the user comes back to an open page, and takes only the new answer', async () => {
  const comeBack = vi.mocked(onAppResume).mock.lastCall![0]
  const login = OpenLoginPage()
  comeBack()
  // The return has started request 1, so this late answer to request 0 is ignored, although its
  // code would otherwise end the login.
  answer(0, '700000')
  answer(1, '600000')
  expect(await login).toBe(result('600000'))
  // The login is over, so another return asks for nothing and the count stays at 2.
  comeBack()
  expect(service.getLoginToken).toHaveBeenCalledTimes(2)
})

it('keeps tokens out of the log', async () => {
  service.getVerifyToken.mockImplementation((onResult) => onResult('{"code":"600000","token":"secret"}'))
  expect(await GetVerifyToken()).toContain('secret')
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('secret')
})

it('has no answer on a phone without the service', async () => {
  vi.mocked(verifyService).mockReturnValue(null)
  // The setup in beforeEach has already found a service, so it has to run again to meet the null.
  InitUmverify()
  expect(await Promise.all([CheckAvailable(), OpenLoginPage(), GetVerifyToken()])).toEqual([
    false,
    undefined,
    undefined,
  ])
})
