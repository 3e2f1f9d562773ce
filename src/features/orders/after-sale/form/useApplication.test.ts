/*
 * Fills in and submits the application form against a fake server, both for a new request and for
 * the change of a stored one. `opened` mounts the form for a query and waits for its draft; the
 * tests then check the claim that was sent, the toast and the screen that follows.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { currentToast } from '@/kit/overlays/notices'
import { replace } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useApplication } from './useApplication'

// Only `replace` is swapped for a mock, so the tests see where the form leads without going there.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), replace: vi.fn() }))

const line = (id: number) => ({ id, store: '1', refund_amount: 3000, refund_balance: 500 })
const cmdShopSaleServiceApplyPage = { items: [line(1), line(2)], phone: '138' }
const stored = { type: 2, goods_status: 2, reason: 8, refund_amount: 1250, desc: '不符', pics: ['a.png'], phone: '139' }
const CHANGE = { applyId: 'r1', isModification: '1' }
/**
 * Names the second line alone, which caps the refund at 3500 fen.
 */
const NEW = { type: '1', orderId: 'o1', idList: '["2"]', storeList: '["1"]' }

// The mock is shared by the whole file, and its calls would otherwise add up across tests.
beforeEach(() => vi.mocked(replace).mockClear())

async function opened(query: Record<string, string>) {
  actAs()
  const form = useOnPage(() => useApplication(query))
  // Before the draft is there, `submit` returns without doing anything.
  await vi.waitFor(() => expect(form.draft.state).not.toBe('loading'))
  return form
}

it('sends a return once, capped and as received, whatever was chosen for a refund before', async () => {
  const server = fakeServer({ cmdShopSaleServiceApplyPage, cmdShopSaleServiceApply: { apply_id_list: ['r1'] } })
  const { draft, changeType, submit } = await opened(NEW)
  // Choices made for a refund without return: goods not received, a reason of that type, and 99
  // yuan where 35 is the most.
  Object.assign(draft.value!, { goods_status: 1, reason: 1, desc: '坏了', amount: '99' })
  changeType(2)
  // The change of type has reset the reason to 0, so this try ends in a toast and sends nothing.
  await submit()
  expect(currentToast.value?.title).toBe('请选择申请原因')

  draft.value!.reason = 9
  // Both calls begin before any reply, yet only one command may reach the server.
  await Promise.all([submit(), submit()])
  expect(server.sent('cmdShopSaleServiceApply')).toEqual([
    {
      ...{ order_id: 'o1', item_array: [{ item_id: 2, store_id: '1' }], type: 2, goods_status: 2, reason: 9 },
      ...{ reason_other: '', refund_amount: 3500, desc: '坏了', pics: [], phone: '138' },
    },
  ])
  expect(replace).toHaveBeenCalledWith('/packageTools/afterSale/submit-success', { type: 2, applyList: '["r1"]' })
})

it('sends a stored request again as it was, and keeps it after a refusal', async () => {
  const server = fakeServer({
    cmdShopSaleServiceApplyDetail: { ...stored, buy_amount: 2000 },
    cmdShopSaleServiceApplyModify: refusal(errorCode.ERR_SHOP_ITEM_REFUND_AMOUNT_OVER),
  })
  const { draft, submit } = await opened(CHANGE)
  await submit()
  // The stored 1250 fen become "12.5" in the draft and 1250 again in the claim, below the limit of
  // 2000.
  expect(server.sent('cmdShopSaleServiceApplyModify')).toEqual([{ apply_id: 'r1', reason_other: '', ...stored }])
  expect([currentToast.value?.title, draft.value?.desc]).toEqual(['退款金额不正确', '不符'])
  expect(replace).not.toHaveBeenCalled()
})

it.each([
  ['a request that was changed already', CHANGE, errorCode.ERR_SHOP_RETURN_APPLY_SATUS],
  ['goods that were asked back already', NEW, errorCode.ERR_SHOP_ITEM_APPLY_REPEAT],
])('leaves for the centre with %s', async (_, query, code) => {
  fakeServer({
    cmdShopSaleServiceApplyPage,
    cmdShopSaleServiceApplyDetail: stored,
    cmdShopSaleServiceApplyModify: refusal(code),
    cmdShopSaleServiceApply: refusal(code),
  })
  const { draft, submit } = await opened(query)
  // Gives the new form valid choices too, so that both cases get past the checks and reach the
  // refusal.
  Object.assign(draft.value!, stored)
  await submit()
  expect(currentToast.value?.title).toBe('状态已变化，请重新查看')
  expect(replace).toHaveBeenCalledExactlyOnceWith('/packageTools/afterSale/after-sale', { type: 1 })
})

it('offers no form when the lists of the query are unreadable', async () => {
  fakeServer({ cmdShopSaleServiceApplyPage })
  // The offer has two lines, so the shortcut for an only line can't fill in for the unreadable
  // list.
  expect((await opened({ ...NEW, idList: '{"id":2}' })).draft.state).toBe('missing')
})
