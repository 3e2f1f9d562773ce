/*
 * Feeds `KsArticleContent` its blocks as a JSON string and checks the markup that `RichText`-like
 * output classes wrap: which blocks appear, and with what styles.
 */
import { expect, it, vi } from 'vitest'
import { showOnPage } from '@/testing/onPage'
import KsArticleContent from './KsArticleContent.vue'

const show = (blocks: object[], props = {}) =>
  showOnPage(KsArticleContent, { contentHtml: JSON.stringify(blocks), ...props }).find

// Nothing at all, no blocks, an object where a list is due, and markup that isn't JSON: none may
// throw or leave an empty frame.
it.each(['', '[]', '{"type":"t_0"}', '<p>规则</p>'])('shows nothing for %j', (contentHtml) => {
  expect(showOnPage(KsArticleContent, { contentHtml }).find('.rich-text')).toBeNull()
})

it('shows texts as texts, and leaves out videos and votes', () => {
  const onImageOnload = vi.fn()
  const blocks = [
    { type: 't_0', content: '<img src=x>' },
    { type: 'edu-video', content: 'v1' },
    { type: 'edu_vote', content: '7' },
    { type: 't_quote', content: '引文', link: [{ text: '引文', href: 'https://example.com' }] },
  ]
  const find = show(blocks, { onImageOnload })
  // The markup in the first block comes out as characters, and the quote gets its marks around it.
  expect(find('.rich-text')?.textContent).toBe('<img src=x>“引文”')
  expect(find('img, a')).toBeNull()
  // Nothing here has to load, but the screen is still told once that it can go on.
  expect(onImageOnload).toHaveBeenCalledOnce()
})

it('sets headings a size above the text, and styles the items of a list', () => {
  const blocks = [
    { type: 't_b', content: '等级' },
    { type: 't_u', content: ['一级'] },
  ]
  const find = show(blocks, { fontSize: 16, liStyle: 'line-height:21px' })
  // One pixel above the given 16; the list item below keeps 16 and takes its line height from
  // `liStyle`.
  expect(find('.rich-text > div')?.style.fontSize).toBe('17px')
  expect(find('li')?.style).toMatchObject({ fontSize: '16px', lineHeight: '21px' })
})
