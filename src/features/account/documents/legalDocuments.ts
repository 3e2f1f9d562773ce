/*
 * Turns the name of a legal document into the address of its page and opens that in the web view.
 */
import { getH5PageFullUrl } from '@/core/server/config'
import { push } from '@/kit/pages'

type LegalDocument = 'agreement' | 'privacy' | 'rez_agreement'

export const legalDocumentUrl = (name: LegalDocument) => getH5PageFullUrl(`/hybrid/html/${name}.html`)

export const openLegalDocument = (name: LegalDocument) =>
  push('/mine/web_view/web_view', { url: legalDocumentUrl(name) })
