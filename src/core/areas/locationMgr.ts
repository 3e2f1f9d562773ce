import { checkAndRequestAndroidPermission, checkSystemEnableLocation } from '@/core/phone/permissionMgr'
import { hideLoading, showLoading, toast } from '@/kit/overlays'
import { type Address, getLocation, type Position } from '@/kit/phone/location'
import type { PermissionAnswer } from '@/kit/phone/permissions'
import { type AreaItem, getAllContainingArea, init } from './areas'

const EXPLANATION = '你的位置信息将用于位置接口的效果展示。\n我们将向您再获取一次位置信息。（此提示只有一次）'

/** Asks whether the app may know where the phone is; `force` asks again after a refusal. */
export const askPermission = (callback: (answer: PermissionAnswer) => void, force: boolean) =>
  checkAndRequestAndroidPermission('android.permission.ACCESS_FINE_LOCATION', EXPLANATION, callback, force)

/** Tells where the phone is: nothing when that can't be found out, a number when the user refuses the permission. */
function getRegeo(callback: (result?: Position | PermissionAnswer) => void, checkPermission = false, forceAsk = true) {
  if (!checkPermission) return void locate(callback)
  askPermission((answer) => {
    if (answer !== 1) return callback(answer)
    if (checkSystemEnableLocation()) return void locate(callback)
    toast({ title: '未打开定位' })
    callback()
  }, forceAsk)
}

async function locate(callback: (position?: Position) => void) {
  showLoading({ title: '获取信息中' })
  const position = await getLocation({ timeout: 5000 }).catch(() => undefined)
  hideLoading()
  if (!position) toast({ title: '获取位置失败' })
  callback(position)
}

/** As getRegeo, but tells the area of the region tree; null when the place lies in none. */
export function getAreaRegeo(
  callback: (result?: AreaItem | null | PermissionAnswer) => void,
  checkPermission = false,
  forceAsk = true,
) {
  getRegeo(
    async (result) => {
      if (typeof result === 'number') return callback(result)
      if (!result?.address) return callback()
      await init()
      callback(getAllContainingArea(nameOf(result.address))[0] ?? null)
    },
    checkPermission,
    forceAsk,
  )
}

/** As the region tree names it. A municipality is its own city. */
const nameOf = ({ province, city, district }: Address) => [...new Set([province, city]), district].join('-')
