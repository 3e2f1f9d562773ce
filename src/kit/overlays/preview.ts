import { type ImagePreviewInstance, showImagePreview } from 'vant/es/image-preview'
import 'vant/es/image-preview/style/index'
import { fileSource } from '../io/files'
import { keepFocus } from '../pages/focus'
import { coverPages } from '../pages/stack'
import { registerLayer } from './layers'

export interface PreviewOptions {
  /** Whether the first picture follows the last */
  loop?: boolean
  /** "none" hides the place of the picture in its gallery. */
  indicator?: 'default' | 'none'
}

let current: Promise<void> | undefined

export function previewImages(urls: string[], position = 0, options: PreviewOptions = {}): Promise<void> {
  current ??= preview(urls, position, options).finally(() => {
    current = undefined
  })
  return current
}

let viewer: ImagePreviewInstance | null

/** What the library leaves out. The viewer takes the focus, and holds it as long as it covers the page. */
const access = {
  ref(view: ImagePreviewInstance | null) {
    viewer = view
  },
  'aria-label': '图片预览',
  tabindex: 0,
  onKeydown(event: KeyboardEvent) {
    if (event.key === 'Tab') event.preventDefault()
    if (event.key === 'ArrowLeft') viewer?.prev()
    if (event.key === 'ArrowRight') viewer?.next()
  },
  onLoadCapture({ target }: Event) {
    if (target instanceof HTMLImageElement) target.alt = '图片'
  },
  overlayProps: { role: undefined, tabindex: undefined }, // or the ground would be a button without a name
}

async function preview(urls: string[], startPosition: number, options: PreviewOptions): Promise<void> {
  const returnFocus = keepFocus()
  const images = await Promise.all(urls.map(fileSource))
  const uncoverPages = coverPages()
  return new Promise((resolve) => {
    const onClose = () => {
      leaveBackKey()
      uncoverPages()
      returnFocus()
      resolve()
    }
    const overlayStyle = { background: 'black' } // the library's own lets the page show through
    const { loop = false, indicator } = options
    const showIndex = indicator !== 'none'
    const view = showImagePreview({
      images,
      startPosition,
      loop,
      showIndex,
      closeOnPopstate: false,
      overlayStyle,
      onClose,
      ...access,
    })
    const leaveBackKey = registerLayer(() => view?.close())
  })
}
