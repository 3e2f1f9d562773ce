/*
 * Takes useTeam through its first load and two returns to the page, then compares the anchors it
 * asked for. The fake server reads an anchor as an offset into the members, with '' as 0.
 */
import { expect, test, vi } from 'vitest'
import { usePage } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useTeam } from './useTeam'

// 21 members are one page of 20 and one more, so the second return has nothing left to ask for.
test.each([
  ['goes on to its end', 21, ['', '20']],
  ['is asked for again while it is empty', 0, ['', '', '']],
])('at each return the team %s', async (_, size, anchors) => {
  const members = Array.from({ length: size }, (_, place) => ({ uid: String(place) }))
  const server = fakeServer({
    getDirectDistributorList: ({ anchor, page_size }) => {
      const end = Number(anchor) + page_size
      return { list: members.slice(Number(anchor), end), anchor: String(end) }
    },
  })
  actAs()
  const { team, page } = useOnPage(() => ({ ...useTeam(), page: usePage() }))
  const loaded = () => vi.waitFor(() => expect(team.state).not.toBe('loading'))

  for (let returns = 0; returns < 2; returns++) {
    await loaded()
    page.run('show')
  }
  await loaded()
  expect(server.sent('getDirectDistributorList').map(({ anchor }) => anchor)).toEqual(anchors)
  expect(team.items).toEqual(members)
})
