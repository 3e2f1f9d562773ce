import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { apps, dimensions } from './apps.ts'

const APP = { app_id: text }

on(
  'shopOnlineAppDetail',
  { takes: { ...APP, is_self_filter: number } },
  ({ data }) => apps.find(({ id }) => id === data.app_id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS),
)

on('cmdAppReviewsModelScore', { takes: APP }, () => ({ list: dimensions }))
on('cmdAppReviewsMy', { takes: APP }, () => ({ list: [] }))
