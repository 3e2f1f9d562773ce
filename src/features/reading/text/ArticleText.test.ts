/*
 * Renders an article whose vote stands between two pictures, and checks that the parts still act
 * as one article. The pictures share a gallery and a loading order, while the vote comes from the
 * server and is asked for again after a sign-in or a failed load. Content appears only after
 * answers arrive, so the tests poll for elements instead of expecting them at once.
 */
import { expect, it, vi } from 'vitest'
import type { ContentBlock } from '@/core/content/blocks/contentText'
import { USER_AUTH } from '@/core/session/userAuth'
import { previewImages } from '@/kit/overlays'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import ArticleText from './ArticleText.vue'

vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), previewImages: vi.fn() }))

const blocks: ContentBlock[] = [
  { type: 'p_0', content: 'above.png' },
  { type: 'edu_vote', content: 'v1' },
  { type: 'p_0', content: 'below.png' },
]
const votes = { vote_list: [{ vote_id: 'v1', title: '去哪儿玩？', select_list: [], select_item: [] }] }

// A gallery built separately for each stretch between votes would hold one picture here and open
// at 0; the expected index 1 counts across the vote.
it('makes one gallery of the pictures on both sides of a vote', async () => {
  fakeServer({ cmdQueryVote: votes })
  const { find } = showOnPage(ArticleText, { blocks })
  await vi.waitUntil(() => find('img[src*=above]'))
  const below = await vi.waitUntil(() => find('img[src*=below]'))
  below.click()
  const gallery = [expect.stringContaining('above'), expect.stringContaining('below')]
  expect(previewImages).toHaveBeenCalledExactlyOnceWith(gallery, 1, undefined)
})

it('loads its first picture before all others, which wait until they come near', async () => {
  fakeServer({ cmdQueryVote: votes })
  const { find } = showOnPage(ArticleText, { blocks })
  // Both pictures must be there before their attributes are compared, as they need not appear in
  // the same step.
  await vi.waitUntil(() => find('img[src*=above]') && find('img[src*=below]'))
  expect(find('img[fetchpriority=high][loading=eager]')?.getAttribute('src')).toContain('above')
  expect(find('img[loading=lazy]:not([fetchpriority])')?.getAttribute('src')).toContain('below')
})

it('shows a user who signs in the vote that was cast before', async () => {
  actAs(USER_AUTH.VISTOR, 'guest')
  const vote = { ...votes.vote_list[0]!, select_list: [{ content: '公园', count: 1 }] }
  const server = fakeServer({ cmdQueryVote: { vote_list: [vote] } })
  const { find } = showOnPage(ArticleText, { blocks })
  await vi.waitUntil(() => find('.option'))
  // The new answer has to be in place before actAs changes the user, because that change sets off
  // the next query. Index 0 in select_item marks 公园 as chosen.
  server.answer({ cmdQueryVote: { vote_list: [{ ...vote, select_item: [0] }] } })
  actAs()
  await vi.waitFor(() => expect(find('.option')?.textContent).toContain('公园(已选)'))
})

it('asks again for votes that the server refused', async () => {
  const server = fakeServer({ cmdQueryVote: refusal(99) })
  const { find, tap } = showOnPage(ArticleText, { blocks })
  // The button appears once the refusal has come in, so the answer is changed only after the first
  // query has failed.
  await vi.waitUntil(() => find('button'))
  server.answer({ cmdQueryVote: votes })
  tap('加载失败，点击重试')
  await vi.waitFor(() => expect(find('h2')?.textContent).toBe('去哪儿玩？'))
})
