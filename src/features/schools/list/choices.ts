/*
 * Pairs filter values with the ids of the texts that name them. useChoices turns such a table into
 * named choices in the same order, and nameOf finds the name of a chosen value among them. The
 * values are those that a SchoolLevelFilter holds and toQuery sends.
 */
import { computed } from 'vue'
import type { TextId } from '@/core/tables/textIds'
import { useTexts } from '@/core/use/useTexts'
import { ChoiceSchoolNone, LodgeExtern, SchoolLevel, SchoolProperty, SchoolRool, SchoolSubProperty } from '../enums'

export interface Choice {
  value: number
  name: string
}

type ChoiceTable = [value: number, name: TextId][]

/**
 * SchoolLevel.Child has no entry, so it can't be chosen from this table.
 */
export const LEVELS: ChoiceTable = [
  [SchoolLevel.Primary, 'tools_schoolbase_001'],
  [SchoolLevel.Middle, 'tools_schoolbase_002'],
  [SchoolLevel.High, 'tools_schoolbase_003'],
]

export const PROPERTIES: ChoiceTable = [
  [SchoolProperty.Public, 'tools_schoolbase_public'],
  [SchoolProperty.Private, 'tools_schoolbase_private'],
]

/**
 * Here -1 is the choice of all, while 0 is a kind of its own; toQuery passes both on unchanged.
 */
export const PUBLIC_KINDS: ChoiceTable = [
  [ChoiceSchoolNone, 'tools_schoolbase_public_all'],
  [SchoolSubProperty.NoDirection, 'tools_schoolbase_public_nolimit'],
  [SchoolSubProperty.CollegeEntrance, 'tools_schoolbase_public_internal'],
  [SchoolSubProperty.StudyAbroad, 'tools_schoolbase_public_overseas'],
]

/**
 * In this table the `nolimit` text belongs to -1, whereas among the public kinds it belongs to 0.
 */
export const PRIVATE_KINDS: ChoiceTable = [
  [ChoiceSchoolNone, 'tools_schoolbase_private_nolimit'],
  [SchoolSubProperty.CollegeEntrance, 'tools_schoolbase_private_internal'],
  [SchoolSubProperty.International, 'tools_schoolbase_private_international'],
  [SchoolSubProperty.ForeignSchool, 'tools_schoolbase_private_foreigner'],
  [SchoolSubProperty.DoubleLangugae, 'tools_schoolbase_private_bilingual'],
]

/**
 * toQuery sends NoRool as -1, not as its own 0.
 */
export const ROLLS: ChoiceTable = [
  [SchoolRool.NoRool, 'tools_schoolbase_student_nolimit'],
  [SchoolRool.LocalCity, 'tools_schoolbase_student_city'],
  [SchoolRool.LoaclArea, 'tools_schoolbase_student_district'],
]

/**
 * Unlike the roll, NoLimit is sent as 0, though hasDetails counts neither as narrowing the list.
 */
export const LODGINGS: ChoiceTable = [
  [LodgeExtern.NoLimit, 'tools_schoolbase_board_nolimit'],
  [LodgeExtern.Lodge, 'tools_schoolbase_board_oncampus'],
  [LodgeExtern.Extern, 'tools_schoolbase_board_offcampus'],
]

/** The choices of a table, named by the server's texts. */
export function useChoices(table: ChoiceTable) {
  const texts = useTexts(...table.map(([, id]) => id))
  // The texts are read inside the computed, so the names are renewed when reactive texts change.
  return computed(() => table.map(([value, id]): Choice => ({ value, name: texts[id] })))
}

/**
 * Undefined when nothing is chosen or the value isn't among the choices.
 */
export const nameOf = (choices: Choice[], chosen?: number) => choices.find(({ value }) => value === chosen)?.name
