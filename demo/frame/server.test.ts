// @vitest-environment node
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { md5 } from '../../src/kit/io/md5.ts'
import { server } from './server.ts'
import { sign } from './sign.ts'
import { PARENT, send, sendUnchecked, signIn } from './testClient.ts'

const WITHOUT_PHONE = '13800000002'
const FROZEN = '13800000005'
const MUTED = '13800000006'
/**
 * No account has this number after a reset, so `reg` creates one.
 */
const NEW = '13912345678'
const DEVICE = { device_id: 'test', attribution: 0 }

/**
 * Asks for a code as the app does, then reads it from the `/demo/sms` switch in place of a phone.
 * A number gets a new code only after a minute, so tests that call this twice for one number move
 * the clock by 60,000 ms in between.
 */
async function receiveCode(phone: string): Promise<string> {
  await send('sendAuthCode', { phone })
  return (await (await server.request(`/demo/sms?phone=${phone}`)).json()).code
}

// The reset empties the stores, and each is seeded again at its first use, so no test sees what
// another did. Only `Date` is faked: the time stands still until a test advances it, while real
// timers and promises go on working. The returned function runs after each test.
beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue()
  vi.spyOn(console, 'warn').mockReturnValue()
  await server.request('/demo/reset')
  vi.useFakeTimers({ toFake: ['Date'] })
  return () => vi.useRealTimers()
})

describe('a command', () => {
  // Each request differs from the accepted one in a single respect, so the code that comes back
  // shows which check refused it.
  it('is answered only when it is signed, known, allowed and complete', async () => {
    const like = { type: 1, id: 't1001', operateType: 1 } as const
    const token = await signIn(PARENT)
    expect((await send('likeOperate', like, token)).retcode).toBe(errorCode.OK)
    expect((await sendUnchecked('likeOperate', like, token, sign(like, 'empty'))).retcode).toBe(errorCode.ERR_MSG_SIGN)
    // The token ends in -2 like that of a full login, but no login handed it out. It therefore
    // counts as an invalid user, whereas no token at all counts as too low a level.
    expect((await send('likeOperate', like, 'stolen-2')).retcode).toBe(errorCode.ERR_MSG_INVALID_USER)
    expect((await send('likeOperate', like)).retcode).toBe(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW)
    // The text '1' is not taken for the number 1: a parameter of the wrong type is refused, not
    // converted.
    expect((await sendUnchecked('likeOperate', { ...like, operateType: '1' }, token)).retcode).toBe(
      errorCode.ERR_MSG_PARAM,
    )
    // This command needs no login, so it succeeds without a token.
    expect((await send('bootAd', { client: 1 })).retcode).toBe(errorCode.OK)
  })

  it('that nobody answers is a clear 404', async () => {
    const response = await server.request('/api/cmd_nonsense', { method: 'POST', body: '{}' })
    expect(response.status).toBe(404)
    expect(await response.json()).toEqual({ error: 'Nobody answers cmd_nonsense' })
  })
})

describe('an SMS code', () => {
  // At 59 seconds the number still has to wait; at exactly 60 it may have another code.
  it('is sent again after a minute', async () => {
    await receiveCode(NEW)
    vi.advanceTimersByTime(59_000)
    expect((await send('sendAuthCode', { phone: NEW })).retcode).toBe(errorCode.ERR_VERIFY_CODE_WAITING)
    vi.advanceTimersByTime(1000)
    expect((await send('sendAuthCode', { phone: NEW })).retcode).toBe(errorCode.OK)
  })

  // The order of the attempts matters. Neither a wrong guess nor the use with another number
  // spends the code, so the third attempt still succeeds. That success spends it, and the fourth
  // finds it expired.
  it('works once, for its number, for five minutes', async () => {
    const code = await receiveCode(NEW)
    const enter = async (phone: string, verify_code: string) =>
      (await send('reg', { ...DEVICE, phone, verify_code })).retcode
    // The code isn't known beforehand, so the guess is chosen to differ from it: 0000, or 1111
    // should the code itself be 0000.
    expect(await enter(NEW, code === '0000' ? '1111' : '0000')).toBe(errorCode.ERR_WRONG_VERIFY_CODE)
    expect(await enter(PARENT, code)).toBe(errorCode.ERR_INVALID_VERFIY_CODE)
    expect(await enter(NEW, code)).toBe(errorCode.OK)
    expect(await enter(NEW, code)).toBe(errorCode.ERR_VERIFY_CODE_EXPIRED)

    vi.advanceTimersByTime(60_000)
    const late = await receiveCode(NEW)
    // The limit is 300,000 ms, and this is one millisecond more.
    vi.advanceTimersByTime(5 * 60_000 + 1)
    expect(await enter(NEW, late)).toBe(errorCode.ERR_VERIFY_CODE_EXPIRED)
  })
})

// The fifth wrong code is still answered as wrong. From then on even the right one counts as
// expired, so that nobody can go on guessing.
it('after five wrong codes asks for a new one, whatever is typed', async () => {
  const code = await receiveCode(NEW)
  const enter = async (verify_code: string) => (await send('reg', { ...DEVICE, phone: NEW, verify_code })).retcode
  const wrong = code === '0000' ? '1111' : '0000'
  for (let tries = 0; tries < 5; tries++) expect(await enter(wrong)).toBe(errorCode.ERR_WRONG_VERIFY_CODE)
  expect(await enter(code)).toBe(errorCode.ERR_VERIFY_CODE_EXPIRED)
})

describe('signing in', () => {
  it('by code creates an account once', async () => {
    const first = await send('reg', { ...DEVICE, phone: NEW, verify_code: await receiveCode(NEW) })
    expect(first.body).toMatchObject({ is_new: 1, phone: NEW, token: expect.stringMatching(/-2$/) })
    // Without this minute the second code would not be sent.
    vi.advanceTimersByTime(60_000)
    const second = await send('reg', { ...DEVICE, phone: NEW, verify_code: await receiveCode(NEW) })
    expect(second.body).toMatchObject({ is_new: 0, uid: first.body.uid })
  })

  // The account's old password has to fail and the new one has to work. Passwords travel as their
  // MD5 hash.
  it('by password follows a reset', async () => {
    const verify_code = await receiveCode(PARENT)
    await send('forgetpwd', { phone: PARENT, verify_code, new_password: md5('changed1') })
    const old = await send('loginByPwd', { phone: PARENT, password: md5('velmora123') })
    expect(old.retcode).toBe(errorCode.ERR_PHONE_OR_PASSWORD)
    expect(await signIn(PARENT, 'changed1')).toMatch(/-2$/)
  })

  // The end of a token tells the level of the login: -1 without a bound number, -2 with one. A
  // number that belongs to another account is refused even with the right code. After the binding
  // the app gets a new token, yet the old one still reads the account, as the last line shows.
  it('lifts an account without a phone to the next level once a number is bound', async () => {
    const token = await signIn(WITHOUT_PHONE)
    expect(token).toMatch(/-1$/)
    const taken = await send('modifyPhone', { ...DEVICE, phone: PARENT, verify_code: await receiveCode(PARENT) }, token)
    expect(taken.retcode).toBe(errorCode.ERR_PHONE_REPEAT)
    const bound = await send('modifyPhone', { ...DEVICE, phone: NEW, verify_code: await receiveCode(NEW) }, token)
    expect(bound.body.token).toMatch(/-2$/)
    expect((await send('myInfo', { author_id: '' }, token)).body.real_phone).toBe(NEW)
  })

  // The two states act at different points: a frozen account gets no token at all, while a muted
  // one signs in as usual and is stopped at the command that would publish something.
  it('is refused to a frozen account, and a muted one can post nothing', async () => {
    const frozen = await send('loginByPwd', { phone: FROZEN, password: md5('velmora123') })
    expect(frozen.retcode).toBe(errorCode.ERR_USER_FORZEN)
    const rename = await send('rename', { author_name: '新名字' }, await signIn(MUTED))
    expect(rename.retcode).toBe(errorCode.ERR_USER_FORBID)
  })

  // The token was handed out before the freeze, so the state of the account has to be looked up at
  // each command and not just at the login.
  it('ends at once when the account is frozen', async () => {
    const token = await signIn(PARENT)
    await server.request(`/demo/freeze?phone=${PARENT}`)
    expect((await send('heartBeat', {}, token)).retcode).toBe(errorCode.ERR_MSG_USER_FROZEN)
  })
})

describe('articles', () => {
  it('come page by page, each once', async () => {
    const ids: unknown[] = []
    // An empty anchor asks for the first page. The end is known by `is_finish` or by the anchor
    // "0", so the loop accepts either.
    for (let anchor = ''; anchor !== '0'; ) {
      const { body } = await send('getViewInfoList', { category: '0', anchor, sort_type: 0 })
      ids.push(...body.info_list.map(({ threadId }) => threadId))
      anchor = body.is_finish ? '0' : body.anchor
    }
    // More than 20 entries show that the list didn't stop early, and the set would be smaller than
    // the list if an id came twice.
    expect(ids.length).toBeGreaterThan(20)
    expect(new Set(ids).size).toBe(ids.length)
  })

  it('are deleted by their authors only', async () => {
    const token = await signIn(PARENT)
    const other = await send('DeleteMyThread', { id: 't1002' }, token)
    expect(other.retcode).toBe(errorCode.ERR_INVALID_USER_DELETE)
    await send('DeleteMyThread', { id: 't1001' }, token)
    // This request has no token: the article is gone for everybody, not just for its author.
    expect((await send('viewThread', { threadId: 't1001' })).retcode).toBe(errorCode.ERR_TARGET_DELETED)
  })

  it('of blocked authors disappear', async () => {
    const token = await signIn(PARENT)
    const authors = async () => {
      const { body } = await send('getViewInfoList', { category: '0', anchor: '', sort_type: 0 }, token)
      return body.info_list.map(({ author_info }) => author_info.uid)
    }
    // Without this check the last line would also pass if the author had never been on the first
    // page.
    expect(await authors()).toContain('10008')
    await send('reportViolation', { type: 1, id: 't1002', operateType: 3, operateSubType: 0, otherReason: '' }, token)
    expect(await authors()).not.toContain('10008')
  })
})

describe('an upload', () => {
  // Gives the first entry of the answer, which is the path of the stored file or, after a refusal,
  // a text that contains `errcode`.
  async function upload(content: BlobPart, name: string): Promise<string> {
    const form = new FormData()
    form.append('image777', new File([content], name))
    const response = await server.request('/upload/header_file_upload', { method: 'POST', body: form })
    return (await response.json())[0]
  }

  it('is served under its path and as a small copy', async () => {
    // These few bytes are no complete image, yet they are accepted: the start of the content
    // decides, and nothing has to draw it.
    const picture = Buffer.from('89504e470d0a1a0a0000', 'hex')
    const path = await upload(picture, 'face.png')
    // The small copy has `_icon` before the ending, so a path a/b.png is asked for as
    // a/b_icon.png. Here it returns the very bytes of the upload.
    const small = await server.request(`/cdn/${path.replace('.', '_icon.')}`)
    expect(small.headers.get('Content-Type')).toBe('image/png')
    expect(Buffer.from(await small.arrayBuffer())).toEqual(picture)
  })

  // The name ends in .png as before and only the content differs, so the name alone can't let a
  // file in.
  it('that only claims to be a picture is refused', async () => {
    expect(await upload('<script>', 'face.png')).toContain('errcode')
  })
})
