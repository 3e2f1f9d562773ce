import { expect, it } from 'vitest'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import ReviewArticle from './ReviewArticle.vue'

it.each([
  ['its scores', [{ id: 'c', value: 4 }], true],
  ['no score of 0 for a quick one, which has none', [], false],
])('shows with a review %s', (_, score_list, isScored) => {
  actAs()
  const author_info = { uid: 'other', name: '小雨妈妈', portrait: '', children: [] }
  const review = {
    id: 'r1',
    app_id: 'a1',
    author_info,
    content: '',
    pic_list: [],
    cost: 0,
    score_list,
    time: 1,
    likes: 0,
    is_like: false,
  }
  const detail = { review, dimensions: [{ id: 'c', key: '课程内容' }], likeList: Promise.resolve([]) }
  expect(showOnPage(ReviewArticle, { detail }).find('article')?.textContent?.includes('满分5分')).toBe(isScored)
})
