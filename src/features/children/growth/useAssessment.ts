/*
 * Loads the children with their records and the reference curves at each show of the page, and
 * derives the chosen child, its curve, the inherited lines and the verdict from that one record. A
 * choice or a new list thus updates all of them together. Callers await whenFresh before they
 * save; it shares the promise of the load that the last show began. A failed load keeps the old
 * list, unless another page has been open since that list came.
 */
import { computed, reactive, ref } from 'vue'
import { commitTemporaryConfig, getTemporaryConfig, take } from '@/core/session/temporaryConfig'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { forgetEarlierVisit } from '@/core/use/useChoice'
import { useRecord } from '@/core/use/useRecord'
import { findChild } from '@/core/user/children'
import { showModal } from '@/kit/overlays'
import { onHide, onShow, stack, usePage } from '@/kit/pages'
import type { GrowthKind } from './commands'
import { loadReferences, pointsOf } from './curves/reference'
import { verdictOf } from './curves/verdict'
import { inheritedLines, inheritedRange } from './inherited/inheritedHeight'
import { loadGrowth, type MeasuredChild } from './records/measurements'

export const DISCLAIMER = '结果仅供参考，不能代替医生的诊断'

/** One child's records against the curves. They are loaded at every show, since other pages change them. */
export function useAssessment(kind: GrowthKind) {
  const page = usePage()
  const chosenId = ref<MeasuredChild['id']>()
  keepTyped('child', reactive({ chosenId }))
  forgetEarlierVisit('showAssess')

  const growth = useRecord(load, { auto: false, isForm: true })

  async function load() {
    const [list, referenceOf] = await Promise.all([loadGrowth(kind), loadReferences(kind)])
    return list && { ...list, referenceOf }
  }

  const children = computed(() => growth.value?.children ?? [])
  const child = computed(() => findChild(children.value, chosenId.value) ?? children.value[0])
  const reference = computed(() => growth.value?.referenceOf(child.value?.sex))
  const range = computed(() => child.value && inheritedRange(growth.value?.parent, child.value.sex))
  const limits = computed(() => (reference.value ? inheritedLines(reference.value, range.value) : []))
  const verdict = computed(() => {
    // The last point counts as the newest, so pointsOf has to run from old to new, against the
    // order of `records`.
    const newest = child.value && pointsOf(child.value).at(-1)
    return newest && reference.value && verdictOf(kind, reference.value, limits.value, newest)
  })

  let reloading: Promise<boolean> | undefined
  onShow(() => {
    reloading = reload()
  })

  /** A save sends the whole list, so nothing is recorded unless it has been loaded since the page was shown. */
  async function whenFresh() {
    if (await reloading) return true
    reloading = reload()
    return reloading
  }

  /** Another page, which may have changed the list, has been open since it was loaded. */
  let isOutdated = false
  // In the background this page is still on top of the stack, so the flag stays as it was. Once
  // true it lasts through failed loads, until a list has come.
  onHide(() => {
    isOutdated ||= stack().at(-1) !== page
  })

  /** Answers whether the list has come. */
  async function reload() {
    const before = growth.value
    // The child on screen may be only the fallback to the first one. Its id is stored before
    // loading, so that a new order of the list doesn't switch children.
    chosenId.value = take('heightResult')?.firstChildId ?? child.value?.id ?? chosenId.value
    await growth.refresh()
    // Each successful load makes a new object, so the same one means that nothing came. An
    // outdated list must not stay then, hence the restart.
    if (growth.value === before && isOutdated) await growth.restart()
    if (!growth.value || growth.value === before) return false

    isOutdated = false
    // On the first load there is no `before`, so no child counts as added. From [a] to [a, b], b
    // gets chosen; with two new ones the choice stays.
    const added = children.value.filter(({ id }) => before && !findChild(before.children, id))
    if (added.length === 1) chosenId.value = added[0]!.id
    if (page.active.value && getTemporaryConfig('showAssess')) await announceVerdict()
    return true
  }

  async function announceVerdict() {
    // Cleared before the check and the wait for texts, so one request leads to one modal at most,
    // and none is left over when there is no verdict.
    commitTemporaryConfig('showAssess', null)
    if (!verdict.value) return
    const [title, text] = await Promise.all([getTextById('assessment_result'), getTextById(verdict.value)])
    showModal({ title, content: `${text}\n${DISCLAIMER}`, showCancel: false, confirmText: '知道了' })
  }

  return { growth, children, chosenId, child, reference, range, limits, verdict, announceVerdict, whenFresh }
}
