/*
 * Runs usePartition for partition 13 on a test page, against a fake server that hands out a
 * scripted row of pages. The index of a page in that row serves as its anchor, so the anchors that
 * were sent show which pages were fetched and in what order. A test can replace the default
 * answers with its own.
 */
import { expect, it, vi } from 'vitest'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { threadEntry } from '@/testing/threads'
import { actAs } from '@/testing/user'
import { usePartition } from './partition'

/** Each page is written as the letters of its entries; "!" is refused once. */
async function open(pages: string[], answers?: Answers) {
  actAs()
  const server = fakeServer({
    cmdCommunityInit: refusal(1),
    getChannels: { feeds_channels: [] },
    getViewInfoList({ anchor }) {
      // The first request has an empty anchor, which Number turns into 0, the first page.
      const number = Number(anchor)
      if (pages[number] !== '!')
        return { anchor: String(number + 1), info_list: [...(pages[number] ?? '')].map((id) => threadEntry(id)) }
      // Removing the refused page moves the next one to its index: with 'abcd', '!', 'ef', anchor
      // 1 is refused once and then gives 'ef'.
      pages.splice(number, 1)
      return refusal(1)
    },
    ...answers,
  })
  let state!: ReturnType<typeof usePartition>
  showOnPage({
    setup() {
      state = usePartition(13)
      return () => null
    },
  })
  const { list, partition } = state
  await vi.waitUntil(() => list.state !== 'loading')
  return {
    ...server,
    list,
    partition,
    ids: () => list.items.map(({ id }) => id).join(''),
    anchors: () => server.sent('getViewInfoList').map(({ anchor }) => anchor),
  }
}

it('asks until it has received ten entries, lists each once, and ends at an empty page', async () => {
  const { list, ids, anchors } = await open(['abcd', 'defg', 'ghij', 'jk'])
  // Repeated entries count towards the ten: 4, 8 and then 12 received end the loop after three
  // requests, though the list shows d and g once.
  expect([ids(), anchors(), list.state]).toEqual(['abcdefghij', ['', '1', '2'], 'more'])
  await list.more()
  expect([ids(), anchors().slice(3), list.state]).toEqual(['abcdefghijk', ['3', '4'], 'ended'])
})

it('keeps what came before a refusal, and goes on from there', async () => {
  const { list, ids } = await open(['abcd', '!', 'ef'])
  expect(ids()).toBe('abcd')
  await list.more()
  expect(ids()).toBe('abcdef')
})

it('offers to follow a partition only when it knows whether the user does', async () => {
  const { partition, answer } = await open(['a'], {
    cmdCommunityInit: {
      ...{ feeds_channels: [{ id: 13, title: '学习', shortName: '学习' }], label_school: [], school_tags: [] },
      ...{ focus_list: [], focus_ask_list: [], is_focus_list: 0 },
    },
    getChannels: refusal(1),
  })
  // The list and the partition load separately, so the list may be done before the partition has
  // failed.
  await vi.waitFor(() => expect(partition.state).toBe('failed'))
  answer({ getChannels: { feeds_channels: [{ id: 13, title: '学习', shortName: '学习' }] } })
  await partition.refresh()
  expect(partition.value?.selected).toBe(true)
})
