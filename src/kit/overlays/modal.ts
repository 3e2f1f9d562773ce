import ModalDialog from './ModalDialog.vue'
import type { ModalOptions } from './modalOptions'
import { openOverlay, shown } from './shown'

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
