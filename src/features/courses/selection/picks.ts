import { type Choice, COURSE_KIND, type FilterGroup, SINGLE_CHOICE, SUBJECT } from './groups'
import type { AppFilter, AppFilterItem, Precondition } from './records'

const RANGE_MODES = [3, 4]
const ANY_CHOICE = '0'

/** A pick. It carries all that a chip and a request need, so it also serves while its group isn't loaded. */
export interface ScreenCondition {
  type_id: string
  content_id: string
  name: string
  select_mode: number
  lower: number
  upper: number
  /** Those of the choice, and those of its group */
  precondition_list: Precondition[]
}

const pickOf = (group: FilterGroup, choice: Choice): ScreenCondition => ({
  type_id: group.id,
  content_id: choice.id,
  name: choice.name,
  select_mode: group.select_mode,
  lower: choice.lower ?? 0,
  upper: choice.upper ?? 0,
  precondition_list: [...(choice.precondition_list ?? []), ...(group.precondition_list ?? [])],
})

const picksIn = (picks: ScreenCondition[], groupId: string) => picks.filter(({ type_id }) => type_id === groupId)

/** What is picked in a group of single choice */
export const pickedId = (picks: ScreenCondition[], groupId: string) => picksIn(picks, groupId)[0]?.content_id

export const findPick = (picks: ScreenCondition[], groupId: string, choiceId: string) =>
  picksIn(picks, groupId).find(({ content_id }) => content_id === choiceId)

/** The picks after a tap on a choice. Subject and course kind stand first. */
export function toggled(picks: ScreenCondition[], group: FilterGroup, choice: Choice): ScreenCondition[] {
  const picked = findPick(picks, group.id, choice.id)
  if (picked) return picks.filter((pick) => pick !== picked)
  const others = group.select_mode === SINGLE_CHOICE ? picks.filter(({ type_id }) => type_id !== group.id) : picks
  const all = [...others, pickOf(group, choice)]
  return [...new Set([...picksIn(all, SUBJECT), ...picksIn(all, COURSE_KIND), ...all])]
}

/** Without that pick, and without those whose preconditions name it */
export const withoutPick = (picks: ScreenCondition[], removed: ScreenCondition) =>
  picks.filter(
    (pick) =>
      pick !== removed &&
      !pick.precondition_list.some(({ filter_content_id }) => filter_content_id === removed.content_id),
  )

export function holds(preconditions: Precondition[], picks: ScreenCondition[]): boolean {
  const isMet = ({ filter_type_id, filter_content_id }: Precondition) =>
    picksIn(picks, filter_type_id).some(({ content_id }) => [ANY_CHOICE, content_id].includes(filter_content_id))
  const required = preconditions.filter(({ relation = 1 }) => relation === 1)
  const alternatives = preconditions.filter((one) => !required.includes(one))
  return required.every(isMet) && (!alternatives.length || alternatives.some(isMet))
}

/** The groups, and in them the choices, whose preconditions hold */
export function offeredGroups(groups: FilterGroup[], picks: ScreenCondition[]): FilterGroup[] {
  const isOffered = ({ precondition_list = [] }: FilterGroup | Choice) => holds(precondition_list, picks)
  return groups
    .filter(isOffered)
    .map((group) => ({ ...group, choices: group.choices.filter(isOffered) }))
    .filter(({ choices }) => choices.length)
}

/** The picks that are still offered, in the order of the groups. One that goes may take others with it. */
export function stillOffered(groups: FilterGroup[], picks: ScreenCondition[]): ScreenCondition[] {
  const kept = offeredGroups(groups, picks).flatMap((group) =>
    picksIn(picks, group.id).flatMap(({ content_id }) => {
      const choice = group.choices.find(({ id }) => id === content_id)
      return choice ? pickOf(group, choice) : []
    }),
  )
  return kept.length < picks.length ? stillOffered(groups, kept) : kept
}

/** The picks as the server takes them, for the list and for the count */
export function appFilterOf(picks: ScreenCondition[]): AppFilter {
  const items = new Map<string, AppFilterItem>()
  for (const { type_id, select_mode, content_id, lower, upper } of picks) {
    if (type_id === SUBJECT || type_id === COURSE_KIND) continue
    const item = items.get(type_id) ?? { type_id, select_mode, content_id: '', content_id_list: [], lower, upper }
    if (select_mode === SINGLE_CHOICE) item.content_id = content_id
    else item.content_id_list.push(content_id)
    if (RANGE_MODES.includes(select_mode)) {
      item.lower = Math.min(item.lower, lower)
      item.upper = item.upper && upper && Math.max(item.upper, upper)
    }
    items.set(type_id, item)
  }
  return {
    subject_id: pickedId(picks, SUBJECT) ?? '',
    class_id: pickedId(picks, COURSE_KIND) ?? '',
    filter_list: [...items.values()],
  }
}
