/*
 * Lets a user sign for cashing out in two steps: handing in an ID number with a name, then
 * confirming with a code issued to the phone. Between the steps the identity waits in `submitted`;
 * confirming moves the number to `contracts` and puts the name on the user. The certificate is
 * read from there, so it fails until the second step is done.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { text } from '../../src/kit/check.ts'
import { issueCode, useCode } from '../account/sms.ts'
import { fail, on } from '../frame/commands.ts'
import { dailyAllowance } from '../frame/dailyAllowance.ts'
import { kept } from '../frame/store.ts'

const CODE = { digits: 6, life: 600_000 }

/** The ID numbers of those who have signed, by uid */
const contracts = kept('contracts', () => new Map([['10008', '110101199001010008']]))
/** The identities that wait for their code, by uid */
const submitted = kept('submittedIdentities', () => new Map<string, { id_number: string; real_name: string }>())

export const submissionsOf = dailyAllowance('identitySubmissions', 3)
export const hasSigned = (uid: string) => contracts().has(uid)

function refuseIfTaken(idNumber: string) {
  if ([...contracts().values()].includes(idNumber)) fail(errorCode.ERR_USER_ID_NUMBER_HAVE_ACCOUNT)
}

/** A demo rule: numbers that end in 4 don't belong to the holder of the phone. */
function faultOf(idNumber: string, name: string) {
  if (!name.trim() || !/^\d{17}[\dX]$/.test(idNumber)) return { error_code: 'PARAM_ILLEGAL', error_msg: '参数不合法' }
  if (idNumber.endsWith('4')) return { error_code: 'KEYS_ERROR', error_msg: '实名信息不一致' }
}

on('cashOutSignContractREZ', { auth: 2, takes: { id_number: text, real_name: text } }, ({ data, user }) => {
  // A final x becomes X, which faultOf expects and which lets refuseIfTaken compare plain strings.
  const id_number = data.id_number.toUpperCase()
  const submissions = submissionsOf(user.uid)
  if (hasSigned(user.uid)) fail(errorCode.ERR_CASH_OUT_SIGN_ALREADY)
  if (!submissions.left) fail(errorCode.ERR_CASH_COUT_SIGN_COUNT_MAX)
  refuseIfTaken(id_number)

  // Counted before the check, so a faulty identity uses up a try: the first of a day answers 2.
  // One refused as taken costs nothing.
  const today_remaining_times = --submissions.left
  const fault = faultOf(id_number, data.real_name)
  if (fault) fail(errorCode.ERR_CASH_COUT_SIGN_ERROR, { ...fault, today_remaining_times })
  submitted().set(user.uid, { id_number, real_name: data.real_name })
  issueCode(user.phone, CODE)
  return { today_remaining_times }
})

on('cashOutConfirmContractREZ', { auth: 2, takes: { code: text } }, ({ data, user }) => {
  if (hasSigned(user.uid)) fail(errorCode.ERR_CASH_OUT_SIGN_ALREADY)
  const identity = submitted().get(user.uid) ?? fail(errorCode.ERR_CASH_OUT_SIGN_NO_ID)
  useCode(user.phone, data.code, errorCode.ERR_SIGN_CONTRACT_REZ_WRONG_VERIFY_CODE)
  // Two users may have handed in the same number before either confirmed. The first to confirm
  // gets it, and the second is refused here.
  refuseIfTaken(identity.id_number)
  submitted().delete(user.uid)
  contracts().set(user.uid, identity.id_number)
  user.realName = identity.real_name
})

on('getIdentityCertification', { auth: 1 }, ({ user }) => {
  // Of the 18 characters that faultOf requires, the first three and the last four stay readable
  // and the eleven between are masked.
  const idNumber = contracts().get(user.uid) ?? fail(errorCode.ERR_USER_NOT_IDENTIFY)
  return { name: user.realName, id: idNumber.replace(/^(...).{11}/, '$1***********') }
})
