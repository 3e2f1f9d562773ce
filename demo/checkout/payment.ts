type PaidListener = (orderInfo: string) => void

const listeners: PaidListener[] = []

/** Hands every payment to `listener`. */
export const onPaid = (listener: PaidListener) => listeners.push(listener)

export const reportPaid = (orderInfo: string) => {
  for (const listener of listeners) listener(orderInfo)
}
