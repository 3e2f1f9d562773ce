/*
 * Turns the running activities into sorted tabs with a corner mark. Finished tasks are filtered
 * out before the sort, and the marks come last, because they depend on the place that a tab ends
 * up in.
 */
import { cornerMarkType } from '@/components/marks/enums'
import { eStencilId } from '@/core/user/enums'
import { getActivityBaseInfo, isOfTemplate } from '../activities'
import type { ActivityInfo } from '../records'

export interface ActivityTab extends ActivityInfo {
  cornerMarkType: number
}

const NO_MARK = -1

/**
 * Both lists must be present and empty. A missing list gives undefined, which is not 0, so the
 * activity stays.
 */
const isDone = (activity: ActivityInfo) =>
  isOfTemplate(activity, eStencilId.new_user) && activity.can_list?.length === 0 && activity.ing_list?.length === 0

/** The running activities in their order. The first carries the dot of a waiting reward, the others their news. */
export async function loadActivityTabs(): Promise<ActivityTab[] | undefined> {
  const body = await getActivityBaseInfo()
  if (!body) return

  const markOf = ({ _id }: ActivityInfo, place: number) => {
    if (place === 0) return body.is_review ? cornerMarkType.redDot : NO_MARK
    return body.unread_activity?.includes(_id) ? cornerMarkType.new : NO_MARK
  }
  // `filter` returns a new array, so the sort in place leaves `body.list` as it came.
  return body.list
    .filter((activity) => !isDone(activity))
    .sort((one, other) => one.index - other.index)
    .map((activity, place) => ({ ...activity, cornerMarkType: markOf(activity, place) }))
}
