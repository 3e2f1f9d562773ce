import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { userInfo } from '@/core/session/userInfo'
import { ask } from '@/kit/overlays'
import { usePage } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useFollowedQuestions } from './followQuestions'

vi.mock('@/kit/overlays', { spy: true })

async function open(whose: string) {
  actAs()
  const server = fakeServer({
    getFocusedAsk: { list: ['q1', 'q2'].map((id) => ({ id, is_focused: 1 })), anchor: '0' },
    setAskFocusState: ({ operateType }) => ({ cur_state: operateType }),
    getMyRelations: { focus_ask_list: [{ target_id: 'q2' }] },
  })
  const uid = () => (whose === 'own' ? userInfo.getUid! : 'another')
  const { page, list, isFocusAsk } = useOnPage(() => ({ page: usePage(), ...useFollowedQuestions(uid) }))
  await list.refresh()
  const rows = () => list.items.map(({ id, is_focused }) => `${id}:${is_focused}`)
  return { server, page, rows, tapFirst: () => isFocusAsk(list.items[0]!) }
}

const WITHOUT_FIRST: [string, string[]][] = [
  ['own', ['q2:1']],
  ['another’s', ['q1:0', 'q2:1']],
]

test.each(WITHOUT_FIRST)('on the %s page a question is left only when user and server agree', async (whose, left) => {
  const { server, rows, tapFirst } = await open(whose)
  vi.mocked(ask).mockResolvedValueOnce(false).mockResolvedValue(true)
  await tapFirst()
  expect(server.sent('setAskFocusState')).toEqual([])

  server.answer({ setAskFocusState: refusal(errorCode.ERR_MSG_PARAM) })
  await tapFirst()
  expect(rows()).toEqual(['q1:1', 'q2:1'])

  server.answer({ setAskFocusState: { cur_state: 0 } })
  await tapFirst()
  expect(rows()).toEqual(left)
})

test.each(WITHOUT_FIRST)('a return to the %s page shows what was left elsewhere', async (whose, left) => {
  const { page, rows } = await open(whose)
  page.run('show')
  await vi.waitFor(() => expect(rows()).toEqual(left))
})
