/*
 * Checks how a change of name, profile text or portrait ends, with sendRequest replaced and the
 * rest of the request client real. answer() queues one reply, the change runs, and then its
 * result, the toast and the portrait are compared. Texts come back as their ids.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { errorCode, type HttpResponse, sendRequest } from '@/core/server/client'
import { toast } from '@/kit/overlays'
import { changeIntro, changePortrait, rename } from './profile'

// Spreading the original keeps the real checkRsp and errorCode, on which the tested code decides.
vi.mock('@/core/server/client', async (original) => ({ ...(await original<object>()), sendRequest: vi.fn() }))
vi.mock('@/core/tables/dataMgr', () => ({ getTextById: async (id: string) => id }))
vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), toast: vi.fn() }))

beforeEach(() => void vi.clearAllMocks())

/**
 * Holds for a single request, so it has to be called before each change that gets a reply.
 */
const answer = (retcode: number) =>
  vi.mocked(sendRequest).mockResolvedValueOnce({ data: { retcode, body: {} } } as HttpResponse<object>)

// The last name is a full-width letter, which looks Latin but lies outside A-Z.
test.each(['', '小 满', '小满_1', '小满！', '小满😀', 'Ａ'])('the name "%s" is not even sent', async (name) => {
  expect(await rename(name)).toBe(false)
  expect(toast).toHaveBeenCalledWith({ title: '用户名不符合规则' })
  expect(sendRequest).not.toHaveBeenCalled()
})

// Code 1 has no text of its own and falls through to the general one.
test.each([
  [errorCode.ERR_DOUBLE_NAME, 'properties_nickname_repeat'],
  [errorCode.ERR_NAME_LEN_OVER, 'rename_desc'],
  [errorCode.ERR_NAME_FORBID_WORD, '用户名非法'],
  [errorCode.ERR_WEIXIN_CONTENT_SECURITY, '用户名非法'],
  [1, 'common_inappropriate'],
])('a name refused with %i', async (retcode, title) => {
  answer(retcode)
  expect(await rename('小满妈2号')).toBe(false)
  expect(toast).toHaveBeenCalledExactlyOnceWith({ title })
})

test('a muted user keeps the message of the request client', async () => {
  answer(errorCode.ERR_USER_FORBID)
  expect(await rename('小满妈2号')).toBe(false)
  // The change still counts as refused, but a second toast would cover the same thing twice.
  expect(toast).not.toHaveBeenCalled()
})

test('a refused profile text', async () => {
  answer(errorCode.PERSONAL_PROFILE_LIMIT_LEN_OVER)
  // An empty text passes to the server, as changeIntro checks nothing beforehand.
  expect(await changeIntro('')).toBe(false)
  expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '修改失败' })
})

test('a portrait shows at once, and the old one comes back when the server does not take it', async () => {
  const portrait = ref('old.jpg')
  // This first change is taken, so new.jpg is what the failed one has to go back to.
  answer(errorCode.OK)
  await changePortrait(portrait, 'new.jpg')
  expect(portrait.value).toBe('new.jpg')

  vi.mocked(sendRequest).mockRejectedValueOnce(new Error('no connection'))
  // Not awaited, because the new picture must be there before the server has answered.
  const change = changePortrait(portrait, 'newer.jpg')
  expect(portrait.value).toBe('newer.jpg')
  await change
  expect(portrait.value).toBe('new.jpg')
})
