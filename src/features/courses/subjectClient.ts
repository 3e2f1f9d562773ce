import { requestOrAlert } from '@/core/server/requestOrAlert'
import type { OnlineAppQuery } from './records'

export const getSubjectClassList = () => requestOrAlert('getSubjectClassList', {})

export const filterApp = (query: OnlineAppQuery) => requestOrAlert('queryOnlieApp', query)
