import { back, replace, stack } from '@/kit/pages'
import type { NextPage } from '../drafts/outcome'

/** Closes the post page and the publishing pages over it. Another page can take their place, or one below comes back. */
export async function closePostPage(nextPage: NextPage = '') {
  const pages = stack()
  const index = pages.findLastIndex(({ route }) => route === 'community/post/post')
  if (index < 0) return
  const count = pages.length - index
  if (typeof nextPage === 'number') await back(count - 1 + nextPage)
  else await (nextPage ? replace(nextPage, {}, count) : back(count))
}
