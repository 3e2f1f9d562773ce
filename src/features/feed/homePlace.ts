import { ref } from 'vue'
import { type AreaItem, getAllContainingArea, getMyCurLocation, init, setMyAreaTagList } from '@/core/areas'
import { onUserShow } from '@/core/currentUser'
import { eAreaTagType } from '@/core/util/enums'
import { locationMgr } from '@/features/account'
import { readStorage } from '@/kit/storage'

const DEFAULT_AREA = '北京市'

/** The name of the place that the user chose, else of where the phone is; '' until it is known. */
export function useHomePlace() {
  const name = ref('')

  onUserShow(async () => {
    await init()
    if (!readStorage('isAgreement')) return take(null)
    const area = await getMyCurLocation(false)
    name.value = area?.name ?? '未定位'
    if (!area) locationMgr.getAreaRegeo((found) => take(typeof found === 'object' ? found : null), true, false)
  })

  function take(found: AreaItem | null) {
    const area = found ?? getAllContainingArea(DEFAULT_AREA)[0]
    if (!area) return
    name.value = area.name
    void setMyAreaTagList(eAreaTagType.Auto, area.dataId)
  }

  return name
}
