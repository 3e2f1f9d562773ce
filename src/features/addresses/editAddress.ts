import { isMobileNumber } from '@/core/format/text'
import { toast } from '@/kit/overlays'
import { back } from '@/kit/pages'
import { shopAddressAdd, shopAddressDelete, shopAddressModify } from './addressClient'
import { chooseAddress, chosenAddress } from './chosenAddress'
import type { AddressDraft } from './records'

export const emptyAddress = (is_default: boolean): AddressDraft => ({
  name: '',
  mobile: '',
  province: '',
  city: '',
  district: '',
  area_id: 0,
  address: '',
  is_default,
})

/** What the user must mend first; nothing for an address that can be saved. */
function checkAddress({ name, mobile, area_id, address }: AddressDraft) {
  if (!name) return '名字不能为空'
  if (!isMobileNumber(mobile)) return '请正确输入11位手机号码'
  if (!area_id) return '请选择地区'
  if (!address) return '请填写地址详情'
}

/** Saves a new address, or the one with that id, and takes it past the list to the screen that asked for one. */
export async function saveAndUse(draft: AddressDraft, id?: string) {
  const fault = checkAddress(draft)
  if (fault) return toast({ title: fault })
  const address_id = await (id ? shopAddressModify({ ...draft, id }) : shopAddressAdd(draft))
  if (!address_id) return
  chooseAddress({ ...draft, address_id })
  await back(2)
}

export async function deleteAddress(id: string) {
  if (!(await shopAddressDelete(id))) return
  if (chosenAddress.value?.address_id === id) chooseAddress(null)
  await back()
}
