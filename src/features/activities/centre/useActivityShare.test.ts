/*
 * Opens the sharing of one activity, then selects another while the server is offline, and checks
 * that the first one's data isn't used for it.
 */
import { expect, test } from 'vitest'
import { shallowRef } from 'vue'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import type { ActivityInfo } from '../records'
import { useActivityShare } from './useActivityShare'

const activity = (_id: string, stencil_id: number) => ({
  _id,
  stencil_id,
  index: 0,
  title: '',
  end_time: 0,
  parame_json: {},
})

test('the former activity is not shared in place of one that fails to load', async () => {
  const server = fakeServer({ cmdActivityFilter: { list: [activity('essays', 102)] } })
  actAs()
  const selected = shallowRef<ActivityInfo>(activity('essays', 102))
  const { isSharing, openCommonOperate } = useOnPage(() => useActivityShare(selected))
  await openCommonOperate()
  expect(isSharing.value).toBe(true)

  server.answer({ cmdActivityFilter: offline })
  // `isSharing` is still true from the first opening. Only a second run that gets to its end
  // without a card makes it false; stopping at the login check would leave it true.
  selected.value = activity('cash', 103)
  await openCommonOperate()
  expect(isSharing.value).toBe(false)
})
