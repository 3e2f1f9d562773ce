/** A pick that a group or a choice needs before it is offered */
export interface Precondition {
  filter_type_id: string
  /** "0" stands for any choice of that group. */
  filter_content_id: string
  /** Absent or 1: it must be met. Of those with another value, one must be. */
  relation?: number
}

/** A group of choices, as the server defines it */
export interface FilterType {
  _id: string
  type: 1
  name: string
  /** 1 takes a single choice, any other several; the choices of 3 and 4 are ranges. */
  select_mode: number
  remarks?: string
  precondition_list?: Precondition[]
}

/** A choice, as the server defines it */
export interface FilterContent {
  _id: string
  type: 2
  name: string
  filter_type_id: string
  /** The bounds of a range; an upper one of 0 is none. */
  lower?: number
  upper?: number
  precondition_list?: Precondition[]
}

/** The picks of one group in a request */
export interface AppFilterItem {
  type_id: string
  select_mode: number
  /** A single choice stands here, and several in the list. */
  content_id: string
  content_id_list: string[]
  lower: number
  upper: number
}

/** "" stands for any subject or course kind. */
export interface AppFilter {
  subject_id: string
  class_id: string
  filter_list: AppFilterItem[]
}
