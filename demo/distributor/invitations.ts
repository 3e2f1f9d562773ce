import { errorCode } from '../../src/core/server/errorCode.ts'
import { distributorLevelInfo } from '../../src/core/user/enums.ts'
import { COST_TO_BE_INVITED } from '../../src/features/distributor/customers/records.ts'
import { eDistributorParam } from '../../src/features/distributor/enums.ts'
import { listOf, number, text } from '../../src/kit/check.ts'
import { enter } from '../account/login.ts'
import { checkCode, useCode } from '../account/sms.ts'
import { userByPhone } from '../account/users.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { spentBy } from './experience.ts'
import { addMember, bannedUntil, isBanned, isDistributor, levelOf, requireMember } from './members.ts'

const SHARE_PARAMS = [
  { id: 'share_title', value: '{1}邀请您成为Velmora分销员' },
  { id: 'share_content', value: '自己买，拿返现；分享好物，赚佣金。' },
  { id: 'share_pic', value: '' },
]
const DISTRIBUTOR_PARAMS = [{ id: eDistributorParam.INVITE_IMG, value: 'demo/image/distributor_invite.svg' }]

on('shopGetParam', { takes: { id_list: listOf(text) } }, ({ data }) => ({
  list: SHARE_PARAMS.filter(({ id }) => data.id_list.includes(id)),
}))

on('getDirtributorParam', { takes: { id_list: listOf(number) } }, ({ data }) => ({
  list: DISTRIBUTOR_PARAMS.filter(({ id }) => data.id_list.includes(id)),
}))

/** An application doesn't tell which link it came by, so the campaign holds for all links of those who take part. */
const campaign = kept('campaign', () => ({ state: 'open', inviters: new Set<string>() }))

/** "closed" admits nobody new. Answers whether there is such a state. */
export function setCampaign(state: string): boolean {
  const isKnown = ['open', 'ended', 'closed'].includes(state)
  if (isKnown) campaign().state = state
  return isKnown
}

on('shopCheckPosterDis', {}, ({ user }) => {
  const { uid } = requireMember(user)
  if (levelOf(uid) === 0) fail(errorCode.ERR_SHOP_DIS_LEVEL_TOO_LOW)
  if (campaign().state === 'ended') fail(errorCode.ERR_TIME_END)
  if (campaign().state === 'closed') fail(errorCode.ERR_WHITE_LIST)
  campaign().inviters.add(uid)
})

/** Ends the command for an application that can never pass; answers the code of a condition that is not yet met. */
function unmetCondition({ invite_id, phone }: { invite_id: string; phone: string }): number | undefined {
  const applicant = userByPhone(phone)
  if (!isDistributor(invite_id) || isBanned(invite_id) || invite_id === applicant?.uid)
    fail(errorCode.ERR_DISTRIBUTOR_APPLY_NO_INVITE)
  if (applicant && isDistributor(applicant.uid)) fail(errorCode.ERR_DISTRUBUTOR_APPLY_EXISTS)
  if (campaign().state !== 'ended' && campaign().inviters.has(invite_id)) return
  if (!applicant) return errorCode.ERR_DISTRIBUTOR_APPLY_PHONE_NO_USER
  if (spentBy(applicant.uid) < COST_TO_BE_INVITED) return errorCode.ERR_COST_MONEY_NO_ENOUGH
}

const takes = { invite_id: text, phone: text, verify_code: text }

// The code comes first in both: every other answer tells something about the owner of the number.

on('applyDistributorCheck', { takes }, ({ data }) => {
  checkCode(data.phone, data.verify_code)
  const refusal = unmetCondition(data)
  return refusal ? fail(refusal) : { name: distributorLevelInfo[0].name }
})

on('applyDistributor', { takes }, ({ data, user }) => {
  useCode(data.phone, data.verify_code)
  const refusal = unmetCondition(data)
  const forbid_ts = bannedUntil(userByPhone(data.phone)?.uid ?? '')
  if (forbid_ts) fail(errorCode.ERR_DISTRIBUTOR_IS_FORBIDDEN, { forbid_ts })
  const login = enter(data.phone, user)
  if (refusal) fail(refusal, { ...login, cost: spentBy(login.uid) })
  addMember(login.uid, data.invite_id)
  return login
})
