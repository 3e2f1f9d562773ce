import type { Flag } from '@/core/server/contract'

/** A step of a run through the questionnaire. The first chooses the district, the second the year of entry. */
export interface FolderQuestionState {
  /** The question; DISTRICT_STEP for the first step */
  id: number
  /** The answer, or the district */
  select: number
  /** The question that followed; 0 after the last answer */
  currentId: number
}

export const DISTRICT_STEP = -1
export const MAX_FOLDERS = 3

/** The documents that one run has found to be needed, as the server stores them */
export interface StudentStatusFolder {
  folder_name: string
  /** When it was made, in Unix seconds; also its key */
  folder_time: number
  /** The district's name */
  folder_area: string
  folder_question_state_list: FolderQuestionState[]
  /** `state` is 1 for a document that is ready; `time` is always 0. */
  files_list: { id: number; time: number; name: string; state: Flag }[]
}
