/*
 * Draws content blocks with blockListMarkup into a detached element and checks the resulting DOM
 * rather than the markup string, so escaping is judged by what a reader would see.
 */
import { expect, it } from 'vitest'
import type { ContentBlock } from '@/core/content/blocks/contentText'
import { getAppConfig } from '@/core/server/config'
import { fakeServer } from '@/testing/fakeServer'
import { blockListMarkup } from './blockListMarkup'

function draw(blocks: ContentBlock[], isActivity?: boolean) {
  const page = document.createElement('div')
  page.innerHTML = blockListMarkup(blocks, isActivity)
  return page
}

it('draws texts, lists and pictures, and nothing for videos and votes', async () => {
  fakeServer()
  // Read after fakeServer() is in place; the expected picture address is this base followed by the
  // block's content.
  const { upImageBaseUrl } = await getAppConfig()
  const link = [{ text: '学区', href: '/pages/a' }]
  const page = draw([
    { type: 't_0', content: '看学区<i>', link },
    { type: 'edu-video', content: '7' },
    { type: 't_quote', content: '学区', link },
    { type: 't_u', content: ['一', '学区'], link },
    { type: 'edu_vote', content: '8' },
    { type: 'p_0', content: 'a/b.png' },
  ])
  // Six blocks leave four elements. The "<i>" comes back as text, so it was escaped, and the last,
  // empty entry is the div around the picture.
  expect([...page.children].map((block) => block.textContent)).toEqual(['看学区<i>', '“学区”', '一学区', ''])
  // The quote was given the same link but draws no anchor.
  expect([...page.querySelectorAll('a')].map((a) => a.parentElement?.localName)).toEqual(['p', 'li'])
  expect(page.querySelector('img')?.getAttribute('src')).toBe(`${upImageBaseUrl}a/b.png`)
})

it('sets captioned pictures off the sides in an activity', () => {
  const blocks: ContentBlock[] = [{ type: 'edu-img', content: 'a/b.png', desc: '灯' }]
  expect(draw(blocks).innerHTML).not.toContain('30rpx')
  expect(draw(blocks, true).innerHTML).toContain('30rpx')
  expect(draw(blocks).textContent).toBe('灯')
})
