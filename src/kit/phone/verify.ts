import { host } from '#host'

export type { VerifyPage, VerifyService } from '../host'

/** The carrier's one-click check of the phone's number; null on a phone without the service. */
export const verifyService = () => host.verifyService()
