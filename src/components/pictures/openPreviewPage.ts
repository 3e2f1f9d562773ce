import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { push } from '@/kit/pages'

/** Shows pictures on a page of their own, beginning with the one at `index`. */
export function openPreviewPage(list: string[], index = 0) {
  commitTemporaryConfig('previewImages', { list, index })
  void push('/pages/preview/preview-images')
}
