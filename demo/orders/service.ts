/*
 * Accepts the message about a goods by name and does nothing further.
 */
import { text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'

on('shopSendGoodMessage', { auth: 1, takes: { good_name: text } }, () => {})
