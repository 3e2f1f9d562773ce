import { requestRecord } from '@/core/client/requests'
import type { DataOf } from '@/core/server/contract'

/** Fetches what is to be edited. MISSING when it is gone, and nothing after a failure that may pass. */
export const fetchItem = <Name extends 'viewThread' | 'viewAsk' | 'viewAnswer' | 'diaryDetail'>(
  name: Name,
  data: DataOf<Name>,
) => requestRecord(name, data)
