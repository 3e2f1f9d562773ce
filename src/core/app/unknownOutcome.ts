import { hideToast, showModal } from '@/kit/overlays'

interface Warning {
  /** What may have happened, such as "订单可能已提交" */
  title: string
  /** What the user should look at before she tries again */
  content: string
  /** The button that leads there */
  confirmText: string
  open(): void
}

/**
 * For what costs money or can be done once: the command got no answer, but the server may have obeyed it, and can't tell
 * a second try from a new wish.
 */
export function warnOfUnknownOutcome({ open, ...texts }: Warning) {
  hideToast() // that of the network asks for another try
  showModal({ ...texts, success: ({ confirm }) => confirm && open() })
}
