/*
 * Checks the conversion between stored blocks and the pieces that an editor works on, in both
 * directions. Reading must be reversible: what `switchHtmlToContent` accepts,
 * `switchContentToHtml` has to write back unchanged, and a text for which that is impossible is
 * refused as a whole. The fake server supplies covers and vote titles, which are shown but not
 * stored.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { getAppConfig } from '@/core/server/config'
import { fakeServer, offline } from '@/testing/fakeServer'
import {
  checkConentHtmlEmpty,
  type EditorContentItem,
  pickThumbnails,
  switchContentToHtml,
  switchHtmlToContent,
  textLength,
} from './contentBlocks'

const CDN = 'http://cdn/'

let server: ReturnType<typeof fakeServer>

beforeEach(async () => {
  // The votes come in another order than in the text below, so titles have to be matched by id.
  server = fakeServer({
    getVideoUrlInfo: { cover_url: 'https://videos/v1.jpg' },
    cmdQueryVote: {
      vote_list: [
        { vote_id: 'vote2', title: '带什么' },
        { vote_id: 'vote1', title: '去哪儿' },
      ],
    },
  })
  // Stored paths are cut with the picture host from the configuration, which is read synchronously
  // and so has to be loaded beforehand.
  await getAppConfig()
})

const written = (contents: EditorContentItem[]) => JSON.parse(switchContentToHtml(contents))

it('gives back what it took in, also a cover that the video service shows from another host', async () => {
  const blocks = [
    { type: 't_0', content: '第一行\n第二行' },
    { type: 'p_0', content: 'thread_pic/a.png' },
    { type: 't_0', content: '' },
    { type: 'edu-video', content: 'v1', cover: 'thread_pic/cover.png' },
    { type: 'edu_vote', content: 'vote1' },
    { type: 'edu_vote', content: 'vote2' },
  ]
  const contents = (await switchHtmlToContent(JSON.stringify(blocks)))!
  expect(contents).toMatchObject([
    { type: 'text' },
    { type: 'image', data: `${CDN}thread_pic/a.png` },
    { type: 'text' },
    { type: 'video', cover: 'https://videos/v1.jpg', tempCover: 'https://videos/v1.jpg' },
    { type: 'vote', voteCover: expect.stringMatching(/vote.png\?vote1$/), title: '去哪儿' },
    { type: 'vote', voteCover: expect.stringMatching(/vote.png\?vote2$/), title: '带什么' },
  ])
  // The cover is shown from the video host, yet the path kept in `remoteUrl` wins when writing.
  expect(written(contents)).toEqual(blocks)
  expect(pickThumbnails(contents)).toEqual(['thread_pic/a.png', { type: 'video', url: 'thread_pic/cover.png' }])
})

// A title is never written to the block, so its absence loses nothing.
it('keeps a vote whose title can not be read', async () => {
  server.answer({ cmdQueryVote: offline })
  const blocks = [{ type: 'edu_vote', content: 'vote1' }]
  expect(written((await switchHtmlToContent(JSON.stringify(blocks)))!)).toEqual(blocks)
})

it('stores new pictures by their path and those of other hosts by their address', () => {
  const contents: EditorContentItem[] = [
    { type: 'text', data: '\n 两行\n文字 \n' },
    { type: 'image', data: `${CDN}thread_pic/a.png` },
    { type: 'video', videoId: 'v1', cover: 'https://videos/v1.jpg', tempCover: `${CDN}player_pic/b.png` },
  ]
  // Only `cover` counts for a video: `tempCover` lies on the CDN here and is still ignored.
  expect(written(contents)).toEqual([
    { type: 't_0', content: '两行\n文字' },
    { type: 'p_0', content: 'thread_pic/a.png' },
    { type: 'edu-video', content: 'v1', cover: 'https://videos/v1.jpg' },
  ])
  // Two characters, the inner line break and two more; the outer blanks are trimmed away.
  expect(textLength(contents)).toBe(5)
})

// A single block without an editor counterpart refuses the whole text, because saving the rest
// would drop it.
it.each([
  ['blocks that a draft can not hold', '[{"type":"t_quote","content":"引用"}]'],
  ['anything but a list', '{"type":"t_0"}'],
  ['broken text', '<p>'],
])('refuses %s', async (_, contentHtml) => {
  vi.spyOn(console, 'error').mockReturnValue()
  expect(await switchHtmlToContent(contentHtml)).toBeNull()
})

// Blank text counts as empty, but a vote is content even without any text.
it.each<[boolean, EditorContentItem[]]>([
  [true, []],
  [true, [{ type: 'text', data: ' \n\n' }]],
  [false, [{ type: 'text', data: '字' }]],
  [false, [{ type: 'vote', voteId: 'vote1', voteCover: '' }]],
])('is empty: %s for %j', (isEmpty, contents) => {
  expect(checkConentHtmlEmpty(contents)).toBe(isEmpty)
})
