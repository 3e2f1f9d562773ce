import { computed, reactive, ref, watch } from 'vue'
import { type MISSING, useRecord } from '@/core/use/useRecord'
import { getToolsStudentCity, type SchoolDistrict, setToolsStudentCity, toolDistricts } from '../toolEntries'

export const districtById = (id?: string) => toolDistricts.find(({ Id }) => String(Id) === id)

/** The district that a page works on: the one that its link names, else the user's, until another is chosen. */
export function useDistrict(linkedId?: string) {
  let chosen: SchoolDistrict | undefined
  const wantsList = ref(false)

  const record = useRecord(async () => {
    const taken = districtById(linkedId) ?? (await getToolsStudentCity())
    return chosen ?? taken
  })
  const current = computed(() => districtById(String(record.value?.Id)))

  return reactive({
    record,
    /** Nothing while it loads, and for a user who has never chosen one */
    current,
    /** The list can't be closed while there is no district to show. */
    isListOpen: computed(() => record.state === 'ready' && (wantsList.value || !current.value)),
    toggleList() {
      wantsList.value = !wantsList.value
    },
    choose(district: SchoolDistrict) {
      chosen = district
      record.value = district
      wantsList.value = false
      void setToolsStudentCity(district.Id)
    },
    /** Forgets what was chosen on this page, and takes the district as at the opening. */
    takeAnew() {
      chosen = undefined
      wantsList.value = false
      return record.refresh()
    },
  })
}

export type PageDistrict = ReturnType<typeof useDistrict>

/** What a page shows of its district. It is dropped, and loaded anew, when another district is chosen. */
export function useDistrictContent<Content>(
  district: PageDistrict,
  load: (areaId: number) => Promise<Content | typeof MISSING>,
) {
  const content = useRecord<Content>(async () => district.current && load(district.current.Id), { auto: false })
  watch(() => district.current, content.restart)
  return content
}
