import { ref } from 'vue'
import { type AreaItem, getAreaById, init } from '@/core/areas/areas'
import { getMyCurLocation, setMyAreaTagList } from '@/core/areas/areaTags'
import { eAreaTagType } from '@/core/areas/enums'
import * as locationMgr from '@/core/areas/locationMgr'
import { onUserShow } from '@/core/session/currentUser'
import { boolean } from '@/kit/check'
import { readStorage } from '@/kit/io/storage'

const BEIJING = '110000'

/** The name of the place that the user chose, else of where the phone is; '' until it is known, and "--" if it can't be. */
export function useHomePlace() {
  const name = ref('')

  onUserShow(async () => {
    await init()
    const area = await getMyCurLocation(false)
    // She may have chosen one all the same.
    if (area === undefined) {
      name.value = '--'
      return
    }
    name.value = area?.name ?? '未定位'
    if (area) return
    // The phone is asked where it is only after the user has accepted the privacy agreement.
    if (!readStorage('isAgreement', boolean)) return take(null)
    locationMgr.getAreaRegeo((found) => take(typeof found === 'object' ? found : null), true, false)
  })

  function take(found: AreaItem | null) {
    const area = found ?? getAreaById(BEIJING)
    if (!area) return
    name.value = area.name
    void setMyAreaTagList(eAreaTagType.Auto, area.dataId)
  }

  return name
}
