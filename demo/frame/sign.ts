import { sign as signWith } from '../../src/core/server/sign.ts'
import { demoSignMarks } from '../settings.ts'

/** The sign that the demo expects of a command */
export const sign = (data: object, token: string) => signWith(data, token, demoSignMarks)
