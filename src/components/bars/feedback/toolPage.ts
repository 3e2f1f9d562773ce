/*
 * Describes a page in two ways: as the record under which a user's mark is kept, and as the
 * contents of an error report. Both go by the kind of page, through the lists below. Making the
 * record has no side effects, whereas opening a report sends an event, checks the user and then
 * navigates, in that order.
 */
import { eErrorFeedbackMainType, eUserPageStatusType } from '@/core/content/enums'
import type { UserPageStatus } from '@/core/content/records'
import { packDataToUrlArg } from '@/core/format/text'
import { ePagUserOerationType, sendEvent } from '@/core/phone/statistics'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'

export interface ToolPage {
  /** One of eUserPageStatusType */
  infoType: number
  /** Empty while the page doesn't know it yet */
  infoId?: string
  /** Further facts of the page, all of which go into an error report */
  infoDetail?: Record<string, string | number | undefined>
}

const kind = eUserPageStatusType
/**
 * On these pages the note is the area, so a mark belongs to an id within one area.
 */
const DISTRICT_PAGES: number[] = [
  kind.file,
  kind.primaryShoolCounterpart,
  kind.middleShoolCounterpart,
  kind.shoollHousing,
  kind.houseNearbyShooll,
  kind.shoolCounterpartRules,
  kind.shoollHousingRules,
]
const LESSON_PAGES: number[] = [kind.familyEducation, kind.learningGuidance]
const TOOL_PAGES = [kind.tools, kind.school, ...DISTRICT_PAGES, ...LESSON_PAGES]

export function toUserPageStatus(page: ToolPage): UserPageStatus {
  // A missing fact becomes an empty note and not the text "undefined"; area 12 becomes "12".
  return { type: page.infoType, id: page.infoId ?? '', note_id: String(noteOf(page) ?? '') }
}

function noteOf({ infoType, infoDetail }: ToolPage) {
  if (DISTRICT_PAGES.includes(infoType)) return infoDetail?.areaId
  if (LESSON_PAGES.includes(infoType)) return infoDetail?.id
}

export function openErrorReport({ infoType, infoId = '', infoDetail }: ToolPage) {
  // Stands before the check of the user, so a tap counts even when that check ends the matter.
  if (infoType === kind.school) {
    sendEvent('onClikeOperation', { route: 'ChoiceTools', type: ePagUserOerationType.schoolErrorFeedback, id: infoId })
  }
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
  // `infoDetail` is spread last, so an `id` in it, as lesson pages have, takes the place of
  // `infoId` in the report.
  void push('/pages/feedback/error-feedback', {
    mainType: mainTypeOf(infoType),
    minorType: infoType,
    detail: packDataToUrlArg({ id: infoId, ...infoDetail }),
  })
}

function mainTypeOf(infoType: number) {
  if (infoType === kind.entry) return eErrorFeedbackMainType.entry
  return TOOL_PAGES.includes(infoType) ? eErrorFeedbackMainType.tools : eErrorFeedbackMainType.defaultType
}
