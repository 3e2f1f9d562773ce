/*
 * Keeps the tables of progress kinds and task templates in memory, converted from their rows.
 * Callers await init before they use the getters, which read the shared lists synchronously and
 * find them empty until then.
 */
import { getDataTable } from '@/core/tables/dataMgr'

export interface CTaskFinishType {
  id: number
  name: string
  type: number
}

export interface CTaskTemplate extends CTaskFinishType {
  is_enable: number
  is_duplicated: number
  /** The kinds of progress that finish it */
  conditionList: { type: number; name: string }[]
}

interface FinishRow {
  Id: number
  Name: string
  Type: number
}

interface TemplateRow extends FinishRow {
  ConditionType: string | number
  IsEable: number
  IsDuplicated: number
}

let taskFinishList: CTaskFinishType[] = []
let taskTemplateList: CTaskTemplate[] = []
let loading: Promise<void> | undefined

/** Loads the kinds of progress and the templates of tasks, once for all callers. */
export function init() {
  // The promise is stored at once, so a second caller during loading waits for the same load.
  loading ??= load()
  return loading
}

async function load() {
  // The kinds must be in place before the templates are converted, because templateOf looks its
  // conditions up in this list.
  taskFinishList = (await getDataTable<FinishRow>('task_finish_type')).data_obj.data.map(finishTypeOf)
  taskTemplateList = (await getDataTable<TemplateRow>('task_template')).data_obj.data.map(templateOf)
}

const finishTypeOf = ({ Id, Name, Type }: FinishRow) => ({ id: Number(Id), name: Name, type: Number(Type) })

/**
 * ConditionType is a comma-separated text or a single number. Number ignores the spaces around a
 * part; zeros, empty parts and non-numbers are filtered out, and a type without a row adds
 * nothing.
 */
const templateOf = (row: TemplateRow): CTaskTemplate => ({
  ...finishTypeOf(row),
  is_enable: row.IsEable,
  is_duplicated: row.IsDuplicated,
  conditionList: String(row.ConditionType)
    .split(',')
    .map(Number)
    .filter(Boolean)
    .flatMap((type) => getTaskFinishByType(type) ?? [])
    .map(({ type, name }) => ({ type, name })),
})

/**
 * Goes by the first digit: an enabled 1020 passes, 2020 doesn't.
 */
const isNewBieTaskType = ({ type, is_enable }: CTaskTemplate) => String(type).startsWith('1') && is_enable === 1

/**
 * If several rows share a type, the last one wins.
 */
const getTaskFinishByType = (type: number) => taskFinishList.findLast((kind) => kind.type === type)
/** Not used yet. */
export const getTaskTemplateByType = (type: number) => taskTemplateList.findLast((template) => template.type === type)
/** Not used yet. */
export const getTaskTemplateById = (id: number) => taskTemplateList.findLast((template) => template.id === id) ?? null

/** Not used yet. */
export const getTaskFinishList = () => structuredClone(taskFinishList)
/**
 * A deep copy, so that callers can change what they get without touching the shared list.
 */
export const getTaskTemplateList = () => structuredClone(taskTemplateList)
/** Not used yet. */
export const getNewbieTaskTemplateList = () => getTaskTemplateList().filter(isNewBieTaskType)
