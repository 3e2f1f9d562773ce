/*
 * Drives the circles page in edit mode against a server that refuses or can't be reached. Overlays
 * and pages are spied on, so a test can answer the dialog itself and see whether the page was
 * left.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { showModal } from '@/kit/overlays'
import { back } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useMyCircles } from './useMyCircles'

vi.mock('@/kit/overlays', { spy: true })
vi.mock('@/kit/pages', { spy: true })

/**
 * Index 2 comes before 1, so a saved order of e1, e2 proves the sorting. The `e` ids are those of
 * entries, which saving sends; the `c` ids are those of circles, which leaving sends.
 */
const circle_list = [2, 1].map((index) => ({ _id: `e${index}`, circle_id: `c${index}`, index }))
const refused = refusal(errorCode.ERR_MSG_PARAM)

async function open() {
  actAs()
  const mine = useOnPage(() => useMyCircles(true))
  await vi.waitFor(() => expect(mine.circles.state).not.toBe('loading'))
  return mine
}

test('a refusal keeps the circle and the page, and the order can be saved again', async () => {
  const server = fakeServer({ cmdQueryMyCircle: { circle_list }, cmdLikeCircle: refused, cmdSetMyCircleIndex: refused })
  const { rightText, editOrSave, askToLeave } = await open()
  askToLeave('c1')
  // Confirms through the callback given to the dialog, which returns the promise of leaving, so
  // the refusal has come before the save starts.
  await vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: true, cancel: false })
  await editOrSave()
  expect(server.sent('cmdLikeCircle')).toEqual([{ circle_id_list: ['c1'], status: 0 }])
  expect(rightText.value).toBe('完成')
  expect(back).not.toHaveBeenCalled()

  // e1 is still among the ids sent now, as the refused leave took nothing out of the list.
  server.answer({ cmdSetMyCircleIndex: {} })
  await editOrSave()
  expect(server.sent('cmdSetMyCircleIndex').at(-1)).toEqual({ circle_id_list: ['e1', 'e2'] })
  expect(back).toHaveBeenCalledOnce()
})

test('circles that failed to load can’t be saved', async () => {
  const server = fakeServer({ cmdQueryMyCircle: offline })
  const { rightText, editOrSave } = await open()
  await editOrSave()
  // Editing is on from the start, yet without circles the button has no words and saving stops
  // before any request.
  expect(rightText.value).toBeUndefined()
  expect(server.sent('cmdSetMyCircleIndex')).toEqual([])
})
