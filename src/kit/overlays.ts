import { fileSource } from './io/files'
import ChoiceSheet from './overlays/ChoiceSheet.vue'
import ModalDialog from './overlays/ModalDialog.vue'
import type { ModalOptions } from './overlays/modalOptions'
import { openOverlay, shown } from './overlays/shown'

export { closeTopLayer, countLayers, registerLayer, useBackLayer } from './overlays/layers'
export { hideLoading, hideToast, type LoadingOptions, showLoading, type ToastOptions, toast } from './overlays/notices'
export { type PreviewOptions, previewImages } from './overlays/preview'

export type { ModalOptions }

/** A dialog without a cancel button also stays when the back key is pressed. Answers a function that closes it. */
export function showModal({ success, fail, ...props }: ModalOptions) {
  const onClose = (button?: 'confirm' | 'cancel') => {
    if (button) success?.({ confirm: button === 'confirm', cancel: button === 'cancel' })
    else fail?.()
  }
  return openOverlay(ModalDialog, props, onClose, props.showCancel === false)
}

/** Whether the user confirmed; nothing when the dialog went without a button. */
export const ask = (content: string, confirmText?: string, cancelText?: string) =>
  new Promise<boolean | undefined>((resolve) => {
    const success = ({ confirm }: { confirm: boolean }) => resolve(confirm)
    showModal({ content, confirmText, cancelText, success, fail: () => resolve(undefined) })
  })

const isModal = (overlay: (typeof shown)[number]) => overlay.view === ModalDialog

/** Closes the newest dialog. */
export function hideModal() {
  shown.findLast(isModal)?.close()
}

export const isModalOpen = () => shown.some(isModal)

/** The index of the tapped item, -1 when none was. */
export function actionSheet(items: string[], title?: string, cancelText?: string): Promise<number> {
  const props = { items, title, cancelText }
  return new Promise((resolve) => openOverlay<number>(ChoiceSheet, props, (index = -1) => resolve(index)))
}

let hideAd = () => {}

/** A picture over everything for some seconds; a tap on it opens the route `url`. */
export async function showAd({ src, url, time = 3 }: { src: string; url: string; time?: number }) {
  const [{ default: StartupAd }, picture] = await Promise.all([import('./overlays/StartupAd.vue'), fileSource(src)])
  hideAd = openOverlay(StartupAd, { src: picture, url, time }, () => {})
}

export const closeAd = () => hideAd()
