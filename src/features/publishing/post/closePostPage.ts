import { back, replace, stack } from '@/kit/pages'
import type { NextPage } from '../drafts/outcome'

/** Closes the post page and the publishing pages over it. Another page can take their place. */
export async function closePostPage(nextPage: NextPage = '') {
  const pages = stack()
  const index = pages.findLastIndex(({ route }) => route === 'community/post/post')
  if (index < 0) return
  const count = pages.length - index
  await (nextPage ? replace(nextPage, {}, count) : back(count))
}
