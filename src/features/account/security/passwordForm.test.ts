/*
 * Checks which form openPasswordForm() leads to, with the carrier's module mocked and a fake
 * server behind it. By default the carrier proves the number; a case changes one answer on that
 * way and compares the address of the page last opened.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { CheckAvailable, GetVerifyToken, OpenLoginPage } from '@/core/user/providers/ksUmverify'
import { toast } from '@/kit/overlays'
import { stack } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { openPasswordForm } from './passwordForm'

vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
vi.mock('@/core/user/providers/ksUmverify')

const proved = JSON.stringify({ code: '600000', token: 'carrier' })
const account = { telephone: '139****0001', real_phone: '13900000001', has_password: false }
/**
 * The form by code gets the masked number and the real one, the form by carrier the real one and
 * other=1.
 */
const byCode = '/mine/safe/set_password?phone=139****0001&realPhone=13900000001'
const byCarrier = '/mine/safe/set_password?phone=13900000001&other=1'

/**
 * What is left out takes the default from open(), so an empty object is the case where all goes
 * well.
 */
interface Phone {
  need_verify?: number
  isAvailable?: boolean
  answer?: string
  retcode?: number
}

beforeEach(() => void vi.clearAllMocks())

async function open(
  { need_verify = 0, isAvailable = true, answer = proved, retcode = 0 }: Phone,
  has_password = false,
) {
  // All answers have to be in place before openPasswordForm() runs at the end.
  vi.mocked(stack).mockReturnValue([])
  vi.mocked(GetVerifyToken).mockResolvedValue(proved)
  vi.mocked(CheckAvailable).mockResolvedValue(isAvailable)
  vi.mocked(OpenLoginPage).mockResolvedValue(answer)
  // need_verify 1 stands for a phone with another number. A retcode other than 0 turns the login
  // reply, which otherwise carries a token, into a refusal.
  fakeServer({
    userOneClickCheck: { need_verify },
    userOneClickLogin: retcode ? refusal(retcode) : { uid: 'm', token: 'member-2', phone: '13900000001' },
  })
  await openPasswordForm({ ...account, has_password })
  // Undefined when no page was opened, as the last two cases expect.
  return openedPages().at(-1)
}

// Leaving the carrier's page or asking for another number falls back to the code, while a fault or
// a refused proof opens no form.
it.each<[string, Phone, string | undefined]>([
  ['the carrier proves the number', {}, byCarrier],
  ['the phone has another number', { need_verify: 1 }, byCode],
  ['the carrier is out of reach', { isAvailable: false }, byCode],
  ['the user leaves its page', { answer: '{"code":"700000"}' }, byCode],
  ['the user wants another number', { answer: '{"code":"700001"}' }, byCode],
  ['the carrier fails', { answer: '{"code":"600011"}' }, undefined],
  ['the server refuses the proof', { retcode: 1 }, undefined],
])('when %s', async (_, phone, form) => {
  const token = userInfo.getToken
  expect(await open(phone)).toBe(form)
  // The login reply brings the token member-2, but it serves as proof of the number here and must
  // not replace the session's own.
  expect(userInfo.getToken).toBe(token)
})

it('tells the form of a password that is there, and the user of a fault of the carrier', async () => {
  expect(await open({ need_verify: 1 }, true)).toBe(`${byCode}&has=1`)
  // With an empty msg the toast shows the carrier's code instead.
  await open({ answer: '{"code":"600011","msg":""}' })
  expect(toast).toHaveBeenCalledWith({ title: '错误代码(600011)' })
})
