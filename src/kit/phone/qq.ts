/*
 * Passes QQ authorization to the host and returns its answer unchanged.
 */
import { host } from '#host'

export type { QQAccount } from '../host'

export const authorizeQQ = () => host.authorizeQQ()
