/*
 * Checks how the list of followed questions, opened as the viewer's own or as another user's,
 * reacts when a question is left by a tap or from elsewhere. Both tests start with `open` and
 * compare rows written as id and follow flag, such as `q1:0`.
 */
import { expect, test, vi } from 'vitest'
import { unfollowQuestion } from '@/core/content/people/follows'
import { userInfo } from '@/core/session/userInfo'
import { ask } from '@/kit/overlays'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { isFollowed, toggleQuestion, useFollowedQuestions } from './followQuestions'

vi.mock('@/kit/overlays', { spy: true })

let run = 0

async function open(whose: string) {
  actAs(undefined, `reader ${++run}`)
  const server = fakeServer({
    getFocusedAsk: { list: ['q1', 'q2'].map((id) => ({ id, is_focused: 1 })), anchor: '0' },
    // Echoes the wanted state, as a server that accepts the change would.
    setAskFocusState: ({ operateType }) => ({ cur_state: operateType }),
  })
  const list = useOnPage(() => useFollowedQuestions(() => (whose === 'own' ? userInfo.getUid! : 'another')))
  await list.refresh()
  const rows = () => list.items.map((question) => `${question.id}:${Number(isFollowed(question))}`)
  return { server, rows, tapFirst: () => toggleQuestion(list.items[0]!) }
}

/**
 * What remains once q1 is left: the viewer's own list drops the row, another's keeps it with the
 * flag at 0.
 */
const WITHOUT_FIRST: [string, string[]][] = [
  ['own', ['q2:1']],
  ['another’s', ['q1:0', 'q2:1']],
]

test.each(WITHOUT_FIRST)('on the %s page a question is left only when the user agrees', async (whose, left) => {
  const { server, rows, tapFirst } = await open(whose)
  // The first question gets a no and later ones a yes, so the first tap must send nothing and
  // change no row.
  vi.mocked(ask).mockResolvedValueOnce(false).mockResolvedValue(true)
  await tapFirst()
  expect([rows(), server.sent('setAskFocusState')]).toEqual([['q1:1', 'q2:1'], []])
  await tapFirst()
  expect(rows()).toEqual(left)
})

test.each(WITHOUT_FIRST)('the %s page shows what was left elsewhere', async (whose, left) => {
  const { rows } = await open(whose)
  await unfollowQuestion('q1')
  expect(rows()).toEqual(left)
})
