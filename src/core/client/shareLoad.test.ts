/*
 * Checks the place in line of a load that several pages share, when one page covers another. The
 * covered page asks for its own data and the shared load, then the front page asks for its own
 * and, in one case, for the shared load too.
 */
import { expect, it } from 'vitest'
import { askFor } from '@/core/server/line'
import type { Page } from '@/kit/pages/page'
import { topPage } from '@/kit/pages/stack'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { requestBody } from './requests'
import { shareLoad } from './shareLoad'

const openPage = () => (topPage.value = { opened: Promise.resolve() } as Page)

it.each([
  ['waits behind what the page in front asks for', false, ['front', 'covered', 'shared']],
  ['comes in its turn when that page needs it too', true, ['shared', 'front', 'covered']],
])('what a covered page has asked for %s', async (_, isNeeded, order) => {
  actAs()
  const server = fakeServer({ getUserInfos: { user_list: [] } })
  const ask = (name: string) => requestBody('getUserInfos', { uid_list: [name] })
  const load = shareLoad(() => ask('shared'))
  const { opened } = openPage()
  openPage()
  // This asks in the name of the first page, though the second already covers it.
  const answers = askFor(opened, () => [ask('covered'), load()])
  answers.push(ask('front'))
  // Joining the load sends no second request, but moves it ahead of 'front'.
  if (isNeeded) answers.push(load())
  await Promise.all(answers)
  expect(server.sent('getUserInfos').map(({ uid_list }) => uid_list[0])).toEqual(order)
})
