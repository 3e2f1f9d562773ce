import { alertErrorString } from '@/core/client/errorText'
import { errorCode, requestBody, requestReply, sendRequest } from '@/core/client/requests'
import { completeLogin, requireCredentials } from '@/core/client/signInAndOut'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { requestOwn } from '@/core/user/requestOwn'
import { withCode } from '@/core/user/usedCode'
import { eDistributorParam } from './enums'

const SIGNS_IN: number[] = [
  errorCode.OK,
  errorCode.ERR_COST_MONEY_NO_ENOUGH,
  errorCode.ERR_DISTRIBUTOR_APPLY_PHONE_NO_USER,
]

/** For a ban whose end the server doesn't tell */
export const BARRED = '该账号已被禁用，暂时不能成为分销员'

/** Not used yet. */
export const getDistributorList = () => requestBody('getDistributorList', {})
/** Not used yet. */
export const getDistributorDetail = (distributor_id: string) => requestBody('getDistributorDetail', { distributor_id })
/** Not used yet. */
export const getGoodsProfitList = () => requestBody('getGoodsProfitList', {})

/** The code of the reply, and the name of the level at which the applicant would begin. */
export async function applyDistributorCheck(invite_id: string, phone: string, verify_code: string) {
  const reply = await requestReply('applyDistributorCheck', { invite_id, phone, verify_code }, { showError: false })
  return [reply.retcode, reply.body?.name] as const
}

/** The code of the reply, what the applicant has spent, and the end of a ban. It signs in the owner of the number. */
export async function applyDistributor(invite_id: string, phone: string, verify_code: string) {
  const data = { invite_id, phone, verify_code }
  const { retcode, body } = await withCode(data, sendRequest('applyDistributor', data, { showError: false }))
  const { uid, token } = body ?? {}
  if (SIGNS_IN.includes(retcode) && uid && token) completeLogin(requireCredentials({ uid, token }))
  if (retcode === errorCode.ERR_DISTRUBUTOR_APPLY_EXISTS) await alertErrorString(retcode, 'distributors_already_exist')
  return [retcode, body?.cost, body?.forbid_ts] as const
}

/** The address of the invitation picture; "" when the server has none, and nothing when it could not be asked. */
export async function getApplyDistributorPoster() {
  const body = await requestBody('getDirtributorParam', { id_list: [eDistributorParam.INVITE_IMG] })
  if (!body) return
  const path = body.list[0]?.value
  return path ? getUpImageFullUrl(path) : ''
}

/** Leads a user who is no distributor to the home tab. */
export const getDirectDistributorList = (anchor: string, page_size: number) =>
  requestOwn('getDirectDistributorList', { anchor, page_size })

/** Leads to the home tab when the member is not of the user's team. */
export const getDirectDistributorDetail = (directly_uid: string, anchor: string, page_size: number) =>
  requestOwn('getDirectDistributorDetail', { anchor, page_size, directly_uid }, errorCode.ERR_NOT_MY_DIRECT_DISTRIBUTOR)
