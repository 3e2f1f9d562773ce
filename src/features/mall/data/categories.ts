import { requestBody } from '@/core/client/requests'
import { getCurDeviceSystemType } from '@/core/phone/nativeBridge'
import { userInfo } from '@/core/session/userInfo'
import type { ShopCategory } from '../records'

const PRIMARY = 0

const lastAnswers = new Map<number, ShopCategory[]>()

/** A failure gives what was last answered for the same parent, if anything. The list is the caller's to change. */
async function childrenOf(parent_id: number): Promise<ShopCategory[] | undefined> {
  const body = await requestBody('shopCateogryQuery', { parent_id, device_type: getCurDeviceSystemType() })
  if (body) lastAnswers.set(parent_id, body.categories)
  return lastAnswers.get(parent_id)?.map((category) => ({ ...category }))
}

export const queryPrimary = () => childrenOf(PRIMARY)

export async function querySecondary(primaryId: number | string): Promise<ShopCategory[] | undefined> {
  const parentId = Number.parseInt(String(primaryId), 10)
  if (Number.isNaN(parentId)) return []
  return (await childrenOf(parentId))?.map((category) => ({ ...category, parentId }))
}

/** Not used yet. The categories of lessons that distributors promote. The shop's configuration names their parent. */
export async function queryOther(): Promise<ShopCategory[] | undefined> {
  const config = await requestBody('cmdGetShopConfig', {
    parent_id: 'distributor_param',
    id_list: ['other_lession_cate'],
  })
  if (!config) return
  const [parent] = config.list
  return parent ? childrenOf(Number(parent.value)) : []
}

/** The review of the app store must not see the category of that title. */
export const isHiddenCategory = (title: string) => userInfo.isIosReview && title === '视频课程'
