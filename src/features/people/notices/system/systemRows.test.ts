/*
 * Checks which buttons a distribution notice offers, given its offer and what is known of the
 * user, and how answering a refund changes them.
 */
import { expect, it, vi } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import type { NoticeParameter, SystemNotice } from '../records'
import { controlsOf } from './systemRows'

vi.mock('@/kit/overlays')

const offering = (offer: NoticeParameter): SystemNotice => ({
  sub_type: 1,
  parame_list: ['fenxiao_notice_tips3', '小满', offer],
  timestamp: 0,
})
const textsOf = (...args: Parameters<typeof controlsOf>) => controlsOf(...args).map(({ text }) => text)

// The offer stands at place 2 of `parame_list`, as a record or as a plain string such as 'Y12'. An
// undefined state means that the user's standing has not arrived yet.
it.each([
  [{ type: 4 }, { is_dis: 0, can_up_dis: 1 }, ['去申请']],
  [{ type: 4 }, { is_dis: 0, can_up_dis: 0 }, []],
  [{ type: 5 }, { is_dis: 0, can_up_dis: 0 }, ['去申请']],
  [{ type: 5 }, { is_dis: 1, can_up_dis: 0 }, []],
  [{ type: 5 }, undefined, []],
  [{ type: 6 }, undefined, ['去查看']],
  ['Y12', undefined, ['去查看']],
])('offers for %j to a user who is %j', (offer, state, texts) => {
  expect(textsOf(offering(offer), state)).toEqual(texts)
})

it('keeps both answers to a refund until the server has taken one', async () => {
  const server = fakeServer({ cmdEditShopApplyNotifyResult: refusal(1) })
  actAs()
  const notice = offering({ type: 2, result: 0, apply_id: '52' })
  // Index 1 is 拒绝. The server refuses this first attempt, so the notice must stay unanswered.
  await controlsOf(notice)[1]?.act?.()
  expect(textsOf(notice)).toEqual(['同意', '拒绝'])

  server.answer({ cmdEditShopApplyNotifyResult: {} })
  await controlsOf(notice)[1]?.act?.()
  expect(server.arrived.at(-1)?.data).toEqual({ apply_id: '52', result: 2 })
  // The same notice object is read again: the accepted answer was written into its record, and the
  // remaining button has no `act`.
  expect(controlsOf(notice)).toEqual([{ text: '拒绝' }])
})
