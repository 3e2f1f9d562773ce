/*
 * Sends the user from a task to the place where it can be done. Depending on the kind that is a
 * page, a tab, or an action that the activity centre passes in as callbacks. A kind without a case
 * leaves the user where she is.
 */
import { requestBody } from '@/core/client/requests'
import { eNewbieTaskFinishType as kinds } from '@/core/user/enums'
import { goHeightDetail } from '@/features/lessons'
import { push, switchTab } from '@/kit/pages'

/** The ways that stay within the activity centre */
interface Centre {
  /**
   * Called for asking as well as for sending a thread or a video.
   */
  publish(): void
  invite(): void
}

/** Takes the user to where a task of that kind is done. */
export async function goToTask(kind: number, centre: Centre): Promise<void> {
  switch (kind) {
    case kinds.app_login:
      return push('/pages/operation/invitation-download')
    case kinds.phone_login:
      return push('/pages/login/login', { noThird: 1 })
    case kinds.add_child_file:
      return push('/packageTools/children_files/edit_file')
    case kinds.view_family:
      // Both study kinds open the same page and differ by type, 0 or 1. The taskId is the kind,
      // not the id of a task.
      return push('/packageTools/study_coach/study_coach', { type: 0, taskId: kind })
    case kinds.view_study:
      return push('/packageTools/study_coach/study_coach', { type: 1, taskId: kind })
    case kinds.use_calc_height:
      return goHeightDetail('遗传预测')
    case kinds.height_log:
      return goHeightDetail('身高评估')
    case kinds.cash_withdrawal:
      return push('/mine/gold-coin/small-change/small-change')
    case kinds.ask:
    case kinds.send_thread:
    case kinds.send_video:
      return centre.publish()
    case kinds.send_evaluate:
      return openTopApp({ sub_name: '语文', first_name: '非直播课', app_type: 2 })
    case kinds.send_diary:
      return openTopApp({ sub_name: '英语', first_name: '直播课', app_type: 1 })
    case kinds.invitation_reg:
    case kinds.invitation_login:
      return centre.invite()
    case kinds.buy_physical_goods:
      return switchTab('/pages/mall-hall/mall-hall')
  }
}

async function openTopApp(query: { sub_name: string; first_name: string; app_type: number }) {
  // The page needs an app's id, which has to be looked up first. Only the first match is used;
  // without a match or a reply no page opens.
  const app = (await requestBody('getActivityAppQuery', query))?.list[0]
  if (app) await push('/mall-sub-pack/online-education/online-education-detail', { appId: app.id })
}
