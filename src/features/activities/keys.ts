/**
 * Adds this feature's text ids and the queries of its pages to interfaces that belong to other
 * modules, for the type checker alone. The empty export makes this a module, without which the
 * blocks below would declare those modules anew instead of extending them.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    activities:
      | 'activity_invite_title1'
      | 'activity_invite_title2'
      | 'activity_invite_title_mes1'
      | 'activity_invite_title3'
      | 'activity_invite_title_mes2'
      | 'activity_invite_title4'
      | 'activity_invite_title_mes3'
      | 'activity_invite_title5'
      | 'activity_invite_title_mes4'
      | 'activity_invite_prompt1'
      | 'activity_reward_notice1'
      | 'activity_invite_record1'
      | 'duihuan_tip1'
      | 'duihuan_tip2'
      | 'duihuan_tip3'
      | 'duihuan_tip4'
  }
}

/**
 * Each key is a page's path, and its value is the type of the query that goes with it.
 */
declare module '@/kit/pages/registry' {
  interface Queries {
    '/packageTools/activity/activity': { share?: 1; activityId?: string; stencil_id?: number }
    '/packageTools/activity/essay-collection-result': { activityId: string; rewardId?: number }
    '/mine/conversion/conversion': { pcice?: number | string }
    '/packageTools/activity/detail': { award: number; activityId: string }
  }
}
