import { ignoreNoAnswer, NotSent } from '@/core/server/noAnswer'
import { hideToast, showModal } from '@/kit/overlays'

export interface Warning {
  /** What may have happened, such as "订单可能已提交" */
  title: string
  /** What the user should look at before she tries again; left out, the page that she is on */
  advice?: string
  /** The button that leads there, or loads the page anew */
  confirmText?: string
  open(): void
  /** Runs once she has read it, whatever she chooses: the network may be back. */
  onRead?(): unknown
}

/** Tells her what may have happened while no answer came. */
export function tellUnknownOutcome({ title, advice = '请刷新后查看。', confirmText = '刷新', open, onRead }: Warning) {
  const content = `网络不稳定，没有收到结果。${advice}`
  showModal({
    ...{ title, content, confirmText },
    success({ confirm }) {
      if (confirm) open()
      onRead?.()
    },
    fail: () => onRead?.(),
  })
}

/**
 * For `catch`, on what costs money or can be done once: the command got no answer, but the server may have obeyed it,
 * and can't tell a second try from a new wish.
 */
export const warnOfUnknownOutcome =
  (warning: Warning) =>
  (error: unknown): undefined => {
    ignoreNoAnswer(error)
    if (error instanceof NotSent) return
    hideToast() // that of the network asks for another try
    tellUnknownOutcome(warning)
  }

/** What is being sent and would count twice. Kept over a reload, it still knows that a reply was lost. */
export interface Sending {
  /** Whether its user has read yet that a try got no answer; nothing when all have got one */
  loss: '' | 'unread' | 'read'
}

/** After a reload that has broken the command off, or came before the warning was read. */
export const tellOfLoss = (sending: Sending, warning: Warning) => tellUnknownOutcome(untilRead(sending, warning))

/** Waits for the reply, and warns where none came. A refusal says nothing of an earlier try whose reply was lost. */
export async function followReply<Reply>(
  sending: Sending,
  warning: Warning,
  reply: Promise<Reply>,
): Promise<Reply | undefined> {
  const { loss } = sending
  sending.loss = 'unread'
  try {
    const arrived = await reply
    sending.loss = loss
    return arrived
  } catch (error) {
    if (error instanceof NotSent) sending.loss = loss
    return warnOfUnknownOutcome(untilRead(sending, warning))(error)
  }
}

const untilRead = (sending: Sending, warning: Warning): Warning => ({
  ...warning,
  onRead() {
    if (sending.loss) sending.loss = 'read'
  },
})
