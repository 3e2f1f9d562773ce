/*
 * Runs the changes of name, profile text and portrait through the request client against a fake
 * server, and judges them by what the user gets: the toast, an opened page or the portrait shown.
 * Before each test the mocks are cleared, the page stack is empty and a user is set by actAs(). A
 * test may change the server's answers halfway with server.answer().
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { errorCode } from '@/core/client/requests'
import { getTextById } from '@/core/tables/dataMgr'
import { sensitiveWords } from '@/core/tables/texts'
import { stack } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs, toastText } from '@/testing/user'
import { changeIntro, changePortrait, getNameRule, rename } from './profile'

vi.mock('@/kit/pages')

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(stack).mockReturnValue([])
  actAs()
})

// The space, the underscore, the full-width signs and the emoji all fall outside the letters,
// digits and Chinese characters that rename() lets through.
test.each(['', '小 满', '小满_1', '小满！', '小满😀', 'Ａ'])('the name "%s" is not even sent', async (name) => {
  fakeServer()
  expect(await rename(name)).toBe(false)
  expect(toastText()).toBe('用户名不符合规则')
})

// The messages are functions, so a text from the tables is fetched when its case runs and not
// while the cases are collected.
test.each([
  [errorCode.ERR_DOUBLE_NAME, () => '这个昵称已经有人用了，换一个吧'],
  [errorCode.ERR_NAME_LEN_OVER, getNameRule],
  [errorCode.ERR_NAME_FORBID_WORD, () => '用户名非法'],
  [errorCode.ERR_WEIXIN_CONTENT_SECURITY, () => '用户名非法'],
  [errorCode.ERR_USER_FORBID, () => getTextById('banned_processing')],
  [1, sensitiveWords],
])('a name refused with %i', async (retcode, message) => {
  fakeServer({ rename: refusal(retcode) })
  expect(await rename('小满妈2号')).toBe(false)
  // await takes the fixed strings and the promised texts alike.
  expect(toastText()).toBe(await message())
})

test('a refused profile text', async () => {
  // The refusal comes from the server: an empty text is sent like any other.
  fakeServer({ modificationIntro: refusal(errorCode.PERSONAL_PROFILE_LIMIT_LEN_OVER) })
  expect(await changeIntro('')).toBe(false)
  expect(toastText()).toBe('修改失败')
})

// Wrapped in functions, so that no request starts before the test has set up its server.
test.each([
  ['name', () => rename('小满')],
  ['profile text', () => changeIntro('两个孩子的妈妈')],
  ['portrait', () => changePortrait(ref(''), 'new.jpg')],
])('the %s is not blamed for a missing login', async (_, change) => {
  // All three paths refuse with the same code, so one set of answers serves whichever change the
  // row makes.
  const refused = (code: number) => ({
    rename: refusal(code),
    modificationIntro: refusal(code),
    mySetIcon: refusal(code),
  })
  const server = fakeServer(refused(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW))
  actAs(0)
  await change()
  // Too low a level leads to the login page, without a toast that blames the name, text or
  // portrait.
  expect([toastText(), openedPages()]).toEqual(['', [expect.stringContaining('/pages/login/login')]])

  // With userVisitorReg refused too, code 11003 ends in the message about the lost login, again in
  // place of the change's own text.
  server.answer({ ...refused(11003), userVisitorReg: refusal(1) })
  await change()
  expect(toastText()).toBe('登录已失效，请重新登录')
})

test('a portrait shows at once, and the old one comes back when the server does not take it', async () => {
  const portrait = ref('old.jpg')
  // An empty body is enough for the portrait to count as taken.
  const server = fakeServer({ mySetIcon: {} })
  await changePortrait(portrait, 'new.jpg')
  expect(portrait.value).toBe('new.jpg')

  server.answer({ mySetIcon: offline })
  const change = changePortrait(portrait, 'newer.jpg')
  // Checked before the await: changePortrait sets the picture ahead of its first wait.
  expect(portrait.value).toBe('newer.jpg')
  await change
  // Back to the portrait from just before this change, not to the first one.
  expect(portrait.value).toBe('new.jpg')
})
