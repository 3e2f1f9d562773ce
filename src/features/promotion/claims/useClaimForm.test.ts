/*
 * Drives the claim form on a test page against a fake server, and checks what is sent, shown and
 * left in the stored drafts. The cases share `openForm`, which signs a user in, stores a draft,
 * mounts the form and waits for the quota, in that order, because the form reads the draft when it
 * begins and sends nothing without a quota. Other cases exercise the draft functions and the
 * conversion of works directly.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { readDraft, removeDraft, saveDraft } from './draft'
import { toProofWork } from './proofWork'
import { useClaimForm } from './useClaimForm'

const author_info = { uid: 'me', name: '', portrait: '', badge: '', fans_num: 0, children: [] }
/**
 * `more` goes in last, so a case can add or override fields of the entry before it is converted.
 */
const work = (threadId: string, more = {}) =>
  toProofWork({ threadId, title: '', thumbnails: [], timestamp: 0, source_type: 0, author_info, ...more })

async function openForm(shopIncomApplySend: Answers['shopIncomApplySend'] = {}) {
  actAs()
  // One work of each kind, so that the question "q2" can be seen to drop out of the claim.
  saveDraft(
    ['a.png'],
    ['t1', 'q2', 's3', 'd4'].map((id) => work(id)),
  )
  const server = fakeServer({ shopIncomeApplyAmount: { apply_amount: 500, upload_pic_min_num: 1 }, shopIncomApplySend })
  const form = useOnPage(useClaimForm)
  await vi.waitFor(() => expect(form.quota.state).toBe('ready'))
  return { server, form }
}

test('a claim goes out once, with the kinds of works that count, and its draft is gone', async () => {
  const { server, form } = await openForm()
  // The first two calls overlap; the third comes after the success and must be stopped by the
  // form's own flag.
  await Promise.all([form.send(), form.send()])
  await form.send()

  const article_list = [
    { id: 't1', type: 1 },
    { id: 's3', type: 9 },
    { id: 'd4', type: 13 },
  ]
  expect(server.sent('shopIncomApplySend')).toEqual([{ apply_amount: 500, pic_list: ['a.png'], article_list }])
  expect(readDraft()).toEqual({ pictures: [], works: [] })
})

test.each([
  [errorCode.ERR_MSG_PARAM, '申请失败，请重新再试'],
  [errorCode.ERR_HAD_APPLY_CASH, '您已经申请过了'],
])('a claim refused with %i says so and loses nothing', async (code, message) => {
  const { form } = await openForm(refusal(code))
  await form.send()
  // A refusal must leave both the open form and the stored draft as they were.
  expect([toastText(), form.pictures.value, readDraft().pictures]).toEqual([message, ['a.png'], ['a.png']])
})

test('what one user has chosen is still in the form when it begins anew for another, to be kept for her', async () => {
  const { form } = await openForm()
  // This differs from the stored "a.png", so reading any draft again would show.
  form.pictures.value = ['b.png']
  actAs(USER_AUTH.AUTH_PHONE, 'another')
  expect(form.pictures.value).toEqual(['b.png'])
})

test('a choice left over from an earlier run does not replace the draft', async () => {
  actAs()
  saveDraft([], [work('t1')])
  // If this empty choice were taken up, the works would be [] instead of the stored "t1".
  commitTemporaryConfig('applyInfoList', [])
  fakeServer({ shopIncomeApplyAmount: {} })
  const form = useOnPage(useClaimForm)
  await vi.waitFor(() => expect(form.quota.state).toBe('ready'))
  expect(form.works.value).toEqual([work('t1')])
})

test("nobody sees or removes another's draft", () => {
  actAs(USER_AUTH.AUTH_PHONE, 'first')
  saveDraft(['a.png'], [])
  actAs(USER_AUTH.AUTH_PHONE, 'second')
  expect(readDraft().pictures).toEqual([])
  // The second user has no entry, so this must write back the first user's one unchanged.
  removeDraft()
  actAs(USER_AUTH.AUTH_PHONE, 'first')
  expect(readDraft().pictures).toEqual(['a.png'])
})

test('an answer carries the reward of its question', () => {
  const rewards = { is_reward: 0, reward_money: 1, is_ask_reward: 1, ask_reward_money: 500 }
  expect(work('s1', rewards)).toMatchObject({ is_reward: 1, reward_money: 500 })
})
