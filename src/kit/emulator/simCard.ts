import { text } from '../check'
import { readStorage, writeStorage } from '../io/storage'

const KEY = 'emulator.simNumber'

/** The number of the played phone's SIM card, which the one-click page lets the person change. */
export const simNumber = () => readStorage(KEY, text) || '13800000001'

export const changeSimNumber = (phone: string) => writeStorage(KEY, phone)

/** Before the one-click page was used once, the carrier offers nothing by itself. */
export const isSimKnown = () => readStorage(KEY, text) !== undefined
