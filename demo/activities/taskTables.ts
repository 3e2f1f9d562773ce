/*
 * Lists the kinds of conditions and the task templates built from them, as tables for the people
 * who put tasks together. Both take their numbers from the same enum, so a condition in a template
 * can be looked up among `taskKinds`.
 */
import { eNewbieTaskFinishType as kinds } from '../../src/core/user/enums.ts'

/** What a task counts, named for the people who put tasks together. */
const KIND_NAMES: Record<keyof typeof kinds, string> = {
  app_login: '登录App',
  phone_login: '绑定手机号',
  series_login: '连续登录',
  add_child_file: '添加孩子档案',
  view_family: '浏览家庭教育',
  use_calc_height: '预测遗传身高',
  height_log: '记录身高',
  view_study: '浏览学习辅导',
  cash_withdrawal: '提现',
  ask: '提问',
  send_thread: '发布主题贴',
  send_video: '发布视频',
  send_evaluate: '发表点评',
  send_diary: '写日记',
  invitation_reg: '邀请好友注册',
  invitation_login: '邀请好友登录',
  buy_physical_goods: '购买商品',
  forward: '分享',
  like: '点赞',
  comment: '评论',
  focus: '关注',
  collect: '收藏',
  answer: '回答',
  buy_online_edu: '购买课程',
  rate_online_edu: '点评课程',
  consume: '累计消费',
}

/**
 * `Object.keys` is typed as plain strings, hence the cast. It holds because the record type
 * demands a name for each member of the enum and allows no other key.
 */
const kindNames = Object.keys(KIND_NAMES) as (keyof typeof kinds)[]

export const taskKinds = kindNames.map((kind) => ({ Id: kinds[kind], Name: KIND_NAMES[kind], Type: kinds[kind] }))

/**
 * Conditions become one string of enum numbers with commas between them, in the order given.
 * `isRepeated` becomes 0 or 1.
 */
function template(type: number, name: string, conditions: (keyof typeof kinds)[], isRepeated = false) {
  return {
    Id: type,
    Name: name,
    Type: type,
    ConditionType: conditions.map((kind) => kinds[kind]).join(','),
    IsEable: 1,
    IsDuplicated: Number(isRepeated),
  }
}

/** Types that begin with 1 are tasks for new users. */
export const taskTemplates = [
  template(1001, '新人登录礼', ['app_login', 'phone_login']),
  template(1002, '认识您的孩子', ['add_child_file']),
  template(1003, '记录成长', ['height_log', 'use_calc_height']),
  template(1004, '看一课', ['view_family', 'view_study']),
  template(1005, '第一次分享经验', ['send_thread', 'answer', 'send_diary']),
  template(1006, '第一单', ['buy_physical_goods', 'buy_online_edu']),
  template(2001, '每日互动', ['like', 'comment', 'collect'], true),
  template(2002, '连续登录', ['series_login'], true),
  template(2003, '邀请好友', ['invitation_reg', 'invitation_login'], true),
]
