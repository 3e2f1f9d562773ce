/*
 * Runs the editor against a fake server and mocked pages, and checks what the user is told, what
 * is sent and where she goes. `open` sets the size of the page stack and builds an editor from a
 * query; after the action, `moves` gives the recorded page moves as text. Each test starts with a
 * confirmation that answers yes and a cleared save flag.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { boolean } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { ask } from '@/kit/overlays'
import { currentLoading } from '@/kit/overlays/notices'
import { back, isRegistered, type Link, push, type Query, relaunch, replace, type StackEntry, stack } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { useChildEditor } from './useChildEditor'

vi.mock('@/kit/pages')
vi.mock('@/core/use/keepTyped')
// Only `ask` is replaced; the other overlays keep their real code, toasts included.
vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), ask: vi.fn() }))

const LIST = '/packageTools/children_files/children_files'
const HOME = '/pages/index/index'
const itemOf = (child: unknown) => encodeURIComponent(JSON.stringify(child))
/**
 * The numeric id, the unknown `school` and the null `note` show what `readChild` does: the id
 * becomes '7', `school` rides along and `note` is dropped.
 */
const item = itemOf({
  id: 7,
  nickname: '小满',
  birthday: 1589904000,
  sex: 2,
  stage: '初一',
  school: '一小',
  note: null,
})

function open(query: Query, pages = 3) {
  // Empty slots are enough, since the editor reads only the length of the stack.
  vi.mocked(stack).mockReturnValue(Array<StackEntry>(pages))
  return useChildEditor(query)
}

/**
 * The moves are grouped by function, not by time. A `back()` without a number reads "back 1", just
 * like `back(1)`.
 */
const moves = () =>
  Object.entries({ back, replace, relaunch, push }).flatMap(([name, move]) =>
    vi.mocked(move).mock.calls.map(([to = 1]) => `${name} ${to}`),
  )

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(ask).mockResolvedValue(true)
  vi.mocked(isRegistered).mockImplementation((url): url is Link => url.startsWith('/'))
  writeStorage('saveChildSuccess', false)
  actAs()
})

// The last two are valid JSON, but neither a string nor an array is a record, so they end as a
// blank form too.
test.each([undefined, '%', itemOf(''), itemOf([1])])('the item %s opens a new child', (given) => {
  expect(open(given ? { item: given } : {})).toMatchObject({ isExisting: false, form: { id: '', sex: 1 } })
})

test('a refused name stays in the form, and the next attempt sends the same child with its unknown fields', async () => {
  const server = fakeServer({ toolsBadyEdit: refusal(10006) })
  const { form, save } = open({ item })
  form.nickname = '谷雨'
  await save()
  expect([toastText(), form.nickname, moves()]).toEqual(['孩子昵称重复了', '谷雨', []])

  // The second answer goes to the same editor, so `sent` at place 1 is the retry. Its id is the
  // text '7', though the item held a number.
  server.answer({ toolsBadyEdit: {} })
  form.nickname = '满满'
  await save()
  expect(server.sent('toolsBadyEdit')[1]).toMatchObject({ id: '7', nickname: '满满', sex: 2, school: '一小' })
  expect(toastText()).toBe('保存成功')
})

// The first code has its own text, the second falls back to the general one, and the third sends a
// visitor to the login without a toast.
test.each([
  [10062, '孩子昵称包含屏蔽词', []],
  [1, '保存失败，请重试', []],
  [5, '', ['push /pages/login/login']],
])('a save refused with %i says "%s"', async (code, said, moved) => {
  actAs(USER_AUTH.VISTOR)
  fakeServer({ toolsBadyEdit: refusal(code) })
  const { form, save } = open({})
  form.nickname = '小雪'
  await save()
  expect([toastText(), moves()]).toEqual([said, moved])
})

// Both forms are unchanged, so the nickname has to be checked before the changes: otherwise the
// blank form would leave as well.
test('an empty nickname is refused without an indicator, and an unchanged form leaves without a request', async () => {
  fakeServer()
  await open({}).save()
  expect([toastText(), currentLoading.value, moves()]).toEqual(['孩子昵称必填', undefined, []])
  await open({ item }).save()
  expect(moves()).toEqual(['back 1'])
})

// With two pages `save` replaces the editor by the list while `leave` still goes back. For a new
// user `next` wins over `firstOpen`. Only `save` sets the flag, although `leave` saves here too.
test.each<['save' | 'leave', Query, number, string]>([
  ['save', {}, 3, 'back 1'],
  ['save', {}, 2, `replace ${LIST}`],
  ['save', { is_new: '1', back_step: '2', firstOpen: '0' }, 3, 'back 2'],
  ['save', { is_new: '1', firstOpen: '1' }, 1, `relaunch ${HOME}`],
  ['save', { is_new: '1', firstOpen: '1', next: LIST }, 1, `relaunch ${LIST}`],
  ['leave', {}, 2, 'back 1'],
  ['leave', { origin: 'true' }, 3, `replace ${LIST}`],
])('%s with the query %j and %i pages ends in: %s', async (way, query, pages, move) => {
  fakeServer({ toolsBadyEdit: {} })
  const editor = open(query, pages)
  editor.form.nickname = '小雪'
  await editor[way]()
  expect([moves(), readStorage('saveChildSuccess', boolean)]).toEqual([[move], way === 'save'])
})

test.each([
  [{}, '删除成功', ['back 1']],
  [refusal(1), '删除失败，请重试', []],
])('a deletion answered with %j says "%s"', async (toolsBadyRemove, said, moved) => {
  fakeServer({ toolsBadyRemove })
  await open({ item }).remove()
  expect([toastText(), moves()]).toEqual([said, moved])
})

// An address that isn't registered is passed over, and `back_step` decides. Skipping needs no
// nickname.
test.each([
  [{ next: LIST }, `relaunch ${LIST}`],
  [{ next: 'https://other.example/' }, 'back 1'],
])('a new user who skips the form with %j goes on: %s', async (query, move) => {
  fakeServer()
  await open({ is_new: '1', back_step: '1', ...query }).skip()
  expect(moves()).toEqual([move])
})

// A child born today gets '未入园' from `stageOf` as well as from the blank form, so the stage starts
// out as not chosen.
test('the stage follows the birthday until the user has chosen one', () => {
  const { form, setBirthday, setStage } = open({})
  setBirthday([1995, 1, 1])
  expect(form.stage).toBe('大学及以上')
  setStage('高三')
  setBirthday([1996, 1, 1])
  expect(form.stage).toBe('高三')
})
