/*
 * Holds the state behind the school list: a level, one filter for each level, a keyword and the
 * pages loaded so far. A change to any of the first three restarts the paging, and each load
 * builds its query from their current values. The region is loaded once for each use and shared by
 * the queries and the choice of districts.
 */
import { computed, reactive, ref, toRefs, watch } from 'vue'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { keepTyped } from '@/core/use/keepTyped'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { usePromised } from '@/core/use/usePromised'
import { onUnload } from '@/kit/pages'
import { ChoiceSchoolNone, SchoolLevel } from '../enums'
import type { SchoolBrief } from '../records'
import { getSchoolInfos } from '../schoolChoice'
import { getCityArray, getCountryArray, getProvinceArray } from './countyTree'
import { type District, NO_FILTER, type SchoolLevelFilter, toQuery } from './filter'
import { keepPlace } from './keepPlace'

/** The list covers the first province of the region table; the counties of all its cities are the districts. */
async function loadRegion() {
  const provinceId = (await getProvinceArray())[0]?.area_code ?? ChoiceSchoolNone
  const districts: District[] = []
  for (const { area_code: cityId } of (await getCityArray(provinceId)) ?? []) {
    const counties = (await getCountryArray(provinceId, cityId)) ?? []
    // A county carries the id of its city because a query names both, such as city 110100 with
    // district 110108.
    districts.push(...counties.map((county) => ({ ...county, cityId })))
  }
  return { provinceId, districts }
}

/**
 * `add` returns the set, which is truthy, so a new id is noted and kept in one step. This also
 * catches repeats within a page: a, b, a becomes a, b.
 */
function withoutRepeats(page: SchoolBrief[], shown: SchoolBrief[]) {
  const known = new Set(shown.map(({ id }) => id))
  return page.filter(({ id }) => !known.has(id) && known.add(id))
}

interface Choice {
  level: number
  /** By level */
  filters: Partial<Record<number, SchoolLevelFilter>>
}

/** The schools of one level. Each level keeps its own filter, and every change begins the list anew. */
export function useSchoolList() {
  const region = loadRegion()
  const choice = reactive<Choice>({ level: SchoolLevel.Primary, filters: {} })
  keepTyped('choice', choice)
  const { level } = toRefs(choice)
  const keyword = ref(getTemporaryConfig('schoolKeyWord') ?? '')
  // Follows the level, so switching levels switches the filter too. The fallback is the shared
  // `NO_FILTER` itself, so change a filter by assigning a new object, not by writing into its
  // fields.
  const filter = computed({
    get: () => choice.filters[choice.level] ?? NO_FILTER,
    set(changed) {
      choice.filters[choice.level] = changed
    },
  })

  const schools = usePagedList<SchoolBrief>({
    forEverybody: true,
    async load(anchor, _, before) {
      const { provinceId } = await region
      // Read after the wait for the region, so a choice made meanwhile still counts.
      const query = toQuery(filter.value, { anchor, provinceId, schoolLevel: level.value, name: keyword.value })
      commitTemporaryConfig('schoolScreen', query)
      const page = await getSchoolInfos(query)
      // No result means failure: the anchor stays, and the next call asks for the same page again.
      if (!page) return
      const found = page.schoolInfos ?? []
      return {
        items: withoutRepeats(found, before),
        anchor: page.anchor,
        ended: !found.length || page.anchor === '0',
      }
    },
  })

  keepPlace(schools)
  // A new level changes the filter as well, but one watcher over all three restarts only once.
  watch([level, filter, keyword], schools.restart)
  watch(keyword, (name) => commitTemporaryConfig('schoolKeyWord', name))
  onUnload(() => commitTemporaryConfig('schoolKeyWord', null))

  const districts = usePromised(
    region.then((loaded) => loaded.districts),
    [],
  )
  return { schools, level, filter, keyword, districts }
}
