/*
 * Opens a question with its answers on a test page and follows both through publishing, rewarding
 * and signing in. Each test starts from the same fake server and a list that has ended, then
 * changes single replies before it acts. The records are shared objects, so giveReward's changes
 * to them show in the question and the list.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { watch } from 'vue'
import { errorCode } from '@/core/server/errorCode'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePage } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { giveReward } from './reward'
import { useQuestion } from './useQuestion'

beforeEach(() => void actAs())

const answer = (answer_id: string) => ({ answer_id, ask_id: 'q1', is_reward: 0 })
const onlyPage = (...ids: string[]) => ({ anchor: '0', answer_list: ids.map(answer) })

const portion = { total_num: 3, info_list: ['s1', 's2', 's3'].map(answer) }

async function open() {
  const viewAsk = { self_answer_id: '', reward_result: 880, can_set_reward: 1 as const }
  const server = fakeServer({
    viewAsk,
    viewAskAnswers: onlyPage('s1', 's2'),
    cmdH5AskAnswerList: portion,
    setAnswerReward: {},
  })
  let shown!: ReturnType<typeof useQuestion>
  const { page } = showOnPage({
    setup() {
      // The id must be in the options before useQuestion runs, as it reads them once during setup.
      Object.assign(usePage().options, { questionId: 'q1' })
      shown = useQuestion()
      return () => null
    },
  })
  page.load()
  await vi.waitFor(() => expect(shown.answers.list.state).toBe('ended'))
  return { server, page, question: shown.question, list: shown.answers.list }
}

// The own answer changes from '' to s3 on the local record before the refresh fails. That
// difference is what reloads the list with s3 pinned.
it('shows the answer that was just published, though the question cannot be read again', async () => {
  const { server, page, question, list } = await open()
  page.hide()
  commitTemporaryConfig('publishedAnswerId', 's3')
  server.answer({ viewAsk: offline, viewAskAnswers: onlyPage('s1', 's2', 's3') })
  page.show()
  await vi.waitFor(() => expect(list.items.map(({ answer_id }) => answer_id)).toEqual(['s3', 's1', 's2']))
  expect(question.value?.self_answer_id).toBe('s3')
})

it('lowers the rest of the reward by what the server has given, and by nothing else', async () => {
  const { server, question, list } = await open()
  const reload = vi.fn()
  const give = (place: number, fen: number) => giveReward(list.items[place]!, question.value!, fen, reload)
  await give(0, 300)
  server.answer({ setAnswerReward: offline })
  // The lost reply changes neither record: 880 - 300 leaves 580, and the second answer stays
  // unmarked.
  await give(1, 580)
  expect(question.value).toMatchObject({ reward_result: 580, can_set_reward: 1 })
  expect(list.items.map(({ is_reward }) => is_reward)).toEqual([1, 0])

  // Forgets the reloads of the earlier gifts, so that the count below belongs to the refusal
  // alone.
  reload.mockClear()
  server.answer({ setAnswerReward: refusal(errorCode.ERR_HAVE_REWARD) })
  await give(1, 580)
  expect(toastText()).toBe('已经打赏过了')
  expect(reload).toHaveBeenCalledOnce()

  server.answer({ setAnswerReward: {} })
  // Now 580 - 580 leaves 0, which also ends the right to give.
  await give(1, 580)
  expect(question.value).toMatchObject({ reward_result: 0, can_set_reward: 0 })
})

it('keeps all the answers that a visitor had when she signs in, though a member gets them page by page', async () => {
  actAs(USER_AUTH.VISTOR, 'visitor')
  const { server, list } = await open()
  // Called as soon as the list has fewer than the visitor's three answers. The sync flush catches
  // even a moment's shrinking, which a batched watcher could miss.
  const isShort = vi.fn()
  watch(
    () => list.items.length < 3,
    (isShorter) => isShorter && isShort(),
    { flush: 'sync' },
  )
  server.answer({
    // The first request has no anchor and gets two answers, one fewer than before; anchor 2 brings
    // the rest.
    viewAskAnswers: ({ anchor }) =>
      anchor ? onlyPage('s3', 's4') : { anchor: '2', answer_list: ['s1', 's2'].map(answer) },
  })
  actAs()
  await vi.waitFor(() => expect(list.items.map(({ answer_id }) => answer_id)).toEqual(['s1', 's2', 's3', 's4']))
  expect(isShort).not.toHaveBeenCalled()
})
