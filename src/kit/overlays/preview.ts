import { fileSource } from '../io/files'
import { coverPages } from '../pages/stack'
import { registerLayer } from './layers'

let current: Promise<void> | undefined

/** Shows pictures over the whole screen until the person closes them; the page counts as left meanwhile. */
export function previewImages(urls: string[], position = 0): Promise<void> {
  current ??= preview(urls, position).finally(() => {
    current = undefined
  })
  return current
}

async function preview(urls: string[], startPosition: number): Promise<void> {
  const [{ showImagePreview }, images] = await Promise.all([
    import('vant/es/image-preview'),
    Promise.all(urls.map(fileSource)),
    import('vant/es/image-preview/style/index'),
  ])
  const uncoverPages = coverPages()
  return new Promise((resolve) => {
    const onClose = () => {
      leaveBackKey()
      uncoverPages()
      resolve()
    }
    const overlayStyle = { background: 'black' } // the library's own lets the page show through
    const view = showImagePreview({ images, startPosition, loop: false, closeOnPopstate: false, overlayStyle, onClose })
    const leaveBackKey = registerLayer(() => view?.close())
  })
}
