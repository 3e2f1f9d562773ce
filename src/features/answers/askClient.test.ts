/*
 * Checks which failures count as a question that is gone: the codes 10024 and 10039 give MISSING,
 * while another refusal or a lost connection gives undefined, on which `useAnswer` doesn't leave
 * the page.
 */
import { expect, it } from 'vitest'
import { MISSING } from '@/core/use/useRecord'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { postGetQuestionDetail } from './askClient'

it.each([
  ['deleted', refusal(10024), MISSING],
  ['unknown', refusal(10039), MISSING],
  ['refused for another reason', refusal(99), undefined],
  ['out of reach', offline, undefined],
])('takes a question for gone only when the server says so: %s', async (_, viewAsk, result) => {
  actAs()
  fakeServer({ viewAsk })
  expect(await postGetQuestionDetail('q1')).toBe(result)
})
