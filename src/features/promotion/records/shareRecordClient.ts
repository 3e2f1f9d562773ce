/*
 * Requests share records and their visitors page by page, the anchor telling where to go on.
 */
import { errorCode } from '@/core/client/requests'
import { requestOwn } from '@/core/user/requestOwn'

/**
 * Shared with the visitors' paged list, whose page size must match what is requested here.
 */
export const PAGE_SIZE = 20

export const cmdMarketShareRecordFilter = (type: number, sort: number, is_desc: number, anchor: string) =>
  requestOwn('cmdMarketShareRecordFilter', { type, sort, is_desc, anchor, page_size: PAGE_SIZE, extra: {} })

export const cmdMarketShareRecordDetail = (id: string, is_pay: number, type: number, anchor: string) =>
  requestOwn(
    'cmdMarketShareRecordDetail',
    { id, type, is_pay, anchor, page_size: PAGE_SIZE },
    errorCode.ERR_TARGET_NOT_EXISTS,
  )
