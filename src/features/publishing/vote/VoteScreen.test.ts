/*
 * Works the vote screen as a user would, by writing into its fields and pressing what carries a
 * name. open() mounts a fresh screen for each test and returns the helpers that act on it and read
 * it. Creating a vote is refused by the fake server throughout, so no test here covers a vote that
 * is accepted.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { showModal, toast } from '@/kit/overlays'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import VoteScreen from './VoteScreen.vue'

vi.mock('vant/es/picker/style/index', () => ({}))
// The other overlays stay real; these two are replaced so that tests can read their calls and
// answer the dialogue themselves.
vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), toast: vi.fn(), showModal: vi.fn() }))

const NOON = new Date('2026-12-26T12:00:00').getTime() / 1000

beforeEach(() => {
  vi.clearAllMocks()
  // Fixes the date for the end times, while timers keep running as usual.
  vi.useFakeTimers({ now: NOON * 1000, toFake: ['Date'] })
})

async function open() {
  const server = fakeServer({ cmdCreateVote: refusal(10062) })
  const page = showOnPage(VoteScreen)
  const { view, find, tap } = page
  const screen = view.$el as HTMLElement
  const fields = () => [...screen.querySelectorAll<HTMLInputElement>('input, textarea')]
  // The fields may come later than the mount, and write() needs them.
  await vi.waitFor(() => expect(fields()[0]?.placeholder).toBe('请输入投票标题（2-50个字）'))

  /** The title and the options */
  async function write(...texts: string[]) {
    for (const [index, text] of texts.entries()) {
      fields()[index]!.value = text
      // Setting a value by script fires no event, so the screen would not notice the text.
      fields()[index]!.dispatchEvent(new InputEvent('input'))
    }
    await nextTick()
  }
  async function press(name: string) {
    // The whole document is searched, as a wheel may lie outside the screen's element. A value on
    // a wheel wins over a label, and a label over visible text.
    const onWheel = [...document.querySelectorAll('li')].find(({ textContent }) => textContent === name)
    const target = onWheel ?? find(`[aria-label="${name}"]`)
    if (target) target.click()
    else tap(name)
    await nextTick()
  }
  return {
    write,
    press,
    texts: () => fields().map(({ value }) => value),
    has: (name: string) => screen.textContent.includes(name),
    canAdd: () => !find<HTMLButtonElement>('footer button')!.disabled,
    // The mocked dialogue never closes by itself, so its success callback is called by hand.
    confirm: () => vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: true, cancel: false }),
    sent: () => server.sent('cmdCreateVote'),
  }
}

it('takes a vote once its title and all options are written', async () => {
  const { write, press, canAdd, texts } = await open()
  await write('', '懒觉', '外婆家')
  expect(canAdd()).toBe(false)
  // Writes the title only; fields without a new text keep theirs.
  await write('寒假')
  expect(canAdd()).toBe(true)

  await press('新增选项')
  // An option of nothing but spaces counts as unwritten. Removing it below is enough to make the
  // vote complete again.
  await write('寒假', '懒觉', '外婆家', '  ')
  expect(canAdd()).toBe(false)
  await press('新增选项')
  await write('寒假', '懒觉', '外婆家', '  ', '滑雪')
  await press('删除选项三')
  expect([texts(), canAdd()]).toEqual([['寒假', '懒觉', '外婆家', '滑雪'], true])
})

it('takes twenty options and no more', async () => {
  const { press, texts, has } = await open()
  // The bound of 30 fields ends the loop even if the button never goes away.
  while (has('新增选项') && texts().length < 30) await press('新增选项')
  expect(texts().slice(1)).toHaveLength(20)
})

it('lets choose no more options than there are', async () => {
  const { press, has } = await open()
  await press('新增选项')
  await press('多选')
  await press('最多三项')
  await press('确定')
  expect(has('最多三项')).toBe(true)
  // Two options are left, so a choice of up to three can't stand.
  await press('删除选项三')
  expect(has('最多')).toBe(false)
})

it('sends a vote once, as it was written, and keeps it when it is refused', async () => {
  const { write, press, confirm, sent, texts } = await open()
  await write(' 寒假 ', '懒觉', '外婆家')
  await press('一周')
  await press('添加')
  confirm()
  // A second confirmation while the first is under way must not send the vote again.
  confirm()
  await vi.waitFor(() => expect(toast).toHaveBeenCalledOnce())
  expect(sent()).toEqual([
    {
      title: ' 寒假 ',
      select_list: [{ content: '懒觉' }, { content: '外婆家' }],
      select_num: 1,
      end_time: NOON + 7 * 86_400,
    },
  ])
  expect(texts()).toEqual([' 寒假 ', '懒觉', '外婆家'])
})

it('asks for another end when that has passed', async () => {
  const { write, press } = await open()
  await write('寒假', '懒觉', '外婆家')
  await press('自定义')
  // The wheels are confirmed unturned, which gives an end that is not after the present: a toast
  // comes and no dialogue.
  await press('确定')
  await press('添加')
  expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '结束时间必须大于当前时间，请重新设置' })
  await press('从不')
  await press('添加')
  expect(showModal).toHaveBeenCalledOnce()
})
