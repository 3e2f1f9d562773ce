import { fileSource } from './io/files'
import ChoiceSheet from './overlays/ChoiceSheet.vue'
import { fetchForTap } from './overlays/lateCode'
import type * as preview from './overlays/preview'
import { openOverlay } from './overlays/shown'

export { closeTopLayer, countLayers, registerLayer, useBackLayer } from './overlays/layers'
export { ask, hideModal, isModalOpen, showModal } from './overlays/modal'
export type { ModalOptions } from './overlays/modalOptions'
export { hideLoading, hideToast, type LoadingOptions, showLoading, type ToastOptions, toast } from './overlays/notices'
export type { PreviewOptions } from './overlays/preview'

/** The index of the tapped item, -1 when none was. */
export function actionSheet(items: string[], title?: string, cancelText?: string): Promise<number> {
  const props = { items, title, cancelText }
  return new Promise((resolve) => openOverlay<number>(ChoiceSheet, props, (index = -1) => resolve(index)))
}

/** Shows pictures over the whole screen until the person closes them; the page counts as left meanwhile. */
export async function previewImages(...pictures: Parameters<typeof preview.previewImages>) {
  const viewer = await fetchForTap(() => import('./overlays/preview'))
  await viewer?.previewImages(...pictures)
}

let hideAd = () => {}

/** A picture over everything for some seconds; a tap on it opens the route `url`. */
export async function showAd({ src, url, time = 3 }: { src: string; url: string; time?: number }) {
  const [{ default: StartupAd }, picture] = await Promise.all([import('./overlays/StartupAd.vue'), fileSource(src)])
  hideAd = openOverlay(StartupAd, { src: picture, url, time }, () => {})
}

export const closeAd = () => hideAd()
