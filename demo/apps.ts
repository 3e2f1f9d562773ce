/*
 * Answers three commands about apps. The detail is looked up by id and fails with
 * ERR_TARGET_NOT_EXISTS for an id that is not found, while both review lists are the same whatever
 * app is asked for.
 */
import { command } from '../src/core/command.ts'
import { errorCode } from '../src/core/errorCode.ts'
import { number, text } from './check.ts'
import { fail, on } from './commands.ts'
import { apps, dimensions } from './data/apps.ts'

const APP = { app_id: text }

on(
  command.shopOnlineAppDetail,
  { takes: { ...APP, is_self_filter: number } },
  ({ data }) => apps.find(({ id }) => id === data.app_id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS),
)

on(command.cmdAppReviewsModelScore, { takes: APP }, () => ({ list: dimensions }))
on(command.cmdAppReviewsMy, { takes: APP }, () => ({ list: [] }))
