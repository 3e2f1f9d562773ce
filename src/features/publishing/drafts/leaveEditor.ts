import { back, replace, stack } from '@/kit/pages'
import type { NextPage } from './outcome'

/** Closes the editor and the publishing pages over it. Another page can take their place. */
export async function leaveEditor(nextPage: NextPage = '') {
  const pages = stack()
  const editorAt = pages.findLastIndex(({ route }) => route === 'community/post/post')
  if (editorAt < 0) return
  const count = pages.length - editorAt
  await (nextPage ? replace(nextPage, {}, count) : back(count))
}
