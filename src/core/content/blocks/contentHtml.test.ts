/*
 * Checks the markup of `getContentListHtml` by parsing it into a detached element and querying
 * that, so the assertions concern what a browser would build, not the exact string. A fake server
 * supplies the configuration and the video answers.
 */
import { beforeEach, expect, test } from 'vitest'
import { getAppConfig } from '@/core/server/config'
import { fakeServer, offline } from '@/testing/fakeServer'
import { getContentListHtml } from './contentHtml'
import type { ContentBlock } from './contentText'

beforeEach(async () => {
  fakeServer()
  // The default video cover is read synchronously from the configuration, so that is loaded before
  // a test renders.
  await getAppConfig()
})

/** The content as a browser reads it */
async function render(...blocks: ContentBlock[]) {
  const page = document.createElement('div')
  page.innerHTML = await getContentListHtml(blocks)
  return page
}

test('what users typed stays text', async () => {
  const attack = '<img src=x onerror=alert(1)>'
  const page = await render(
    { type: 't_0', content: `${attack} <b>a</b>&nbsp;&amp;` },
    { type: 't_quote', content: attack },
    { type: 't_o', content: [attack] },
    { type: 'edu-img', content: '"><script>.png', desc: attack },
  )
  expect(page.querySelectorAll('[onerror], script')).toHaveLength(0)
  // Bold tags and "&nbsp;" keep their meaning, while a typed "&amp;" must show as those five
  // characters and not shrink to "&".
  expect(page.querySelector('p')?.textContent).toBe(`${attack} a\u00a0&amp;`)
  expect(page.querySelector('b')?.textContent).toBe('a')
  // The quote in the path has to be escaped, or it would end the `src` attribute; the parser turns
  // it back.
  expect(page.querySelector('img')?.getAttribute('src')).toBe('http://cdn/"><script>.png')
})

test('a video shows its cover, or that it is not ready', async () => {
  const server = fakeServer({
    getVideoUrl: { play_url: ['https://videos/v1'] },
    getVideoUrlInfo: ({ video_id }) => ({ cover_url: `https://covers/${video_id}.png` }),
  })
  const page = await render(
    { type: 'edu-video', content: 'v1' },
    { type: 'edu-video', content: 'v2', cover: 'c/2.png' },
  )
  const sources = [...page.querySelectorAll('img')].map((image) => [image.className, image.getAttribute('src')])
  // Both pictures of a video carry its class, so a tap on the icon names the video as well. The
  // second block brings its own cover, which replaces the one from the service.
  expect(sources).toEqual([
    ['video-v1', 'https://covers/v1.png'],
    ['video-v1', './static/play.png'],
    ['video-v2', 'http://cdn/c/2.png'],
    ['video-v2', './static/play.png'],
  ])

  server.answer({ getVideoUrl: offline })
  // Without an answer the pictures are still rendered, and they hold no text; the transcoding note
  // belongs to an empty address list.
  expect((await render({ type: 'edu-video', content: 'v1' })).textContent).toBe('')
  server.answer({ getVideoUrl: { play_url: [] } })
  expect((await render({ type: 'edu-video', content: 'v1' })).textContent).toBe('视频转码中')
})
