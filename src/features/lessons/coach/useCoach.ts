import { computed, shallowRef, watch } from 'vue'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { useRecord } from '@/core/use/useRecord'
import { loadChildren } from '@/core/user/children'
import { loadCourses, loadGrowthPrompts, loadReadIds } from '../courses'
import type { CourseKind } from '../records'
import { coachCategories, filterCourseList, growthCourse, type ShownCategory, setProgress } from './categories'
import { useChildChoice } from './useChildChoice'

/** The courses of one kind for the chosen child or age. Children, read marks and red dots are asked for at every show. */
export function useCoach(kind: CourseKind) {
  let table: Promise<ShownCategory[]> | undefined
  const dueIds = shallowRef<string[]>()

  const record = useRecord(
    async () => {
      table ??= loadCategories(kind)
      const [all, children, readIds, defaultAge] = await Promise.all([
        table,
        loadChildren(),
        loadReadIds(kind),
        getParamValue(ParamEnum.STUDY_COACH_DEFAULT_AGE),
      ])
      if (!children || !readIds) return
      void markDue(all)
      return { children, defaultAge, all, readIds }
    },
    { everyShow: true },
  )

  async function markDue(all: ShownCategory[]) {
    dueIds.value = await loadDueIds(all)
  }

  const { noticeNewChild, ...choice } = useChildChoice(
    () => record.value?.children ?? [],
    () => record.value?.defaultAge ?? 0,
  )

  watch(() => record.value, noticeNewChild)

  const coachCourse = computed(() => {
    const { all = [], readIds = [] } = record.value ?? {}
    // Until it is known whether a measurement is due, those courses have no mark, or a new one would turn into a dot.
    const unmarked = dueIds.value ? readIds : [...readIds, ...Object.values(growthCourse)]
    return filterCourseList(setProgress(all, unmarked, dueIds.value), choice.selection.value.age)
  })
  const isShowCategoryList = computed(
    () => !coachCourse.value.length || coachCourse.value.some(({ sub }) => sub.length),
  )

  return { record, coachCourse, isShowCategoryList, ...choice }
}

async function loadCategories(kind: CourseKind) {
  const coachCourse = coachCategories(await loadCourses(kind))
  commitTemporaryConfig('coachCourse', { coachCourse })
  return coachCourse
}

/** The courses on growth for which a measurement is due */
async function loadDueIds(categories: ShownCategory[]) {
  const { height, weight } = growthCourse
  const ids = categories.flatMap(({ sub }) => sub.map(({ Id }) => String(Id)))
  const prompts = ids.includes(height) || ids.includes(weight) ? await loadGrowthPrompts() : undefined
  return [...(prompts?.prompt_hight === 1 ? [height] : []), ...(prompts?.prompt_weight === 1 ? [weight] : [])]
}
