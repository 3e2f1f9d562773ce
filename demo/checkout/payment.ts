type PaidListener = (orderInfo: string) => void

const listeners = new Map<string, PaidListener>()

/** Hands every payment to `listener`. Named, since a reload of its file adds it once more. */
export const onPaid = (name: string, listener: PaidListener) => listeners.set(name, listener)

export const reportPaid = (orderInfo: string) => {
  for (const listener of listeners.values()) listener(orderInfo)
}
