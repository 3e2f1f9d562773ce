/*
 * Opens the agreement or the privacy text in the web view.
 */
import { getH5PageFullUrl } from '@/core/util/shareLinks'
import { push } from '@/kit/pages'

export const openLegalDocument = (name: 'agreement' | 'privacy') =>
  push(`/mine/web_view/web_view?url=${getH5PageFullUrl('/hybrid/html')}/${name}.html`)
