/*
 * Chosen once at load, so `velmoraShell` must be set before.
 */
import type { Host } from '../host'
import { shellHost } from './shell'
import { web } from './web'

export const host: Host = window.velmoraShell ? shellHost(window.velmoraShell) : web
