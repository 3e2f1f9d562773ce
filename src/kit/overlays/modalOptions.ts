export interface ModalOptions {
  title?: string
  content?: string
  showCancel?: boolean
  cancelText?: string
  confirmText?: string
  cancelColor?: string
  confirmColor?: string
  /** The lines that the title and the content take at least */
  titleRows?: number
  contentRows?: number
  align?: 'left' | 'center' | 'right'
  /** Of the layer between the dialog and the screen */
  opacity?: number
  /** A button was pressed */
  success?(result: { confirm: boolean; cancel: boolean }): void
  /** The dialog went without a button: by the back key or by `hideModal` */
  fail?(): void
}
