/*
 * Keeps the name of one area in a ref: the chosen one, else the one the phone reports, else
 * Beijing. Whatever take falls back to is also stored as an Auto tag, while a chosen area is only
 * shown.
 */
import { ref } from 'vue'
import { type AreaItem, getAreaById, init } from '@/core/areas/areas'
import { getMyCurLocation, setMyAreaTagList } from '@/core/areas/areaTags'
import { eAreaTagType } from '@/core/areas/enums'
import { onUserShow } from '@/core/user/currentUser'
import { locationMgr } from '@/features/account'
import { readStorage } from '@/kit/io/storage'

const BEIJING = '110000'

/** The name of the place that the user chose, else of where the phone is; '' until it is known. */
export function useHomePlace() {
  const name = ref('')

  onUserShow(async () => {
    await init()
    // Comes before both lookups, so without the agreement neither runs.
    if (!readStorage('isAgreement')) return take(null)
    const area = await getMyCurLocation(false)
    name.value = area?.name ?? '未定位'
    if (!area) locationMgr.getAreaRegeo((found) => take(typeof found === 'object' ? found : null), true, false)
  })

  function take(found: AreaItem | null) {
    const area = found ?? getAreaById(BEIJING)
    if (!area) return
    name.value = area.name
    void setMyAreaTagList(eAreaTagType.Auto, area.dataId)
  }

  return name
}
