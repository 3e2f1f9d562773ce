/*
 * Serves the list of common questions and records whether each user found an answer useful. The
 * questions are fixed; only the votes change, and they are kept by user and then by question id.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { number, onOff } from '../../../src/kit/check.ts'
import { fail, on } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'

/**
 * Ids are places counted from 1, and votes refer to them. Add new questions at the end, as one put
 * in between would inherit the votes of its neighbour.
 */
const QUESTIONS = [
  [
    '收不到短信验证码怎么办？',
    '请先确认手机号没有输错，再看看短信是不是被手机拦截了。\n验证码五分钟内有效，一分钟后可以重新获取。设置过密码的话，也可以用密码登录。',
  ],
  [
    '下单后多久发货？在哪里看物流？',
    '现货一般在付款后 48 小时内发出，节假日顺延。\n在“我的”里点“待收货”，再点订单上的“查看物流”，就能看到包裹到哪儿了。',
  ],
  [
    '怎样申请退款或退货？',
    '打开订单详情，点商品旁边的“申请退款”或“申请售后”，选好原因后提交。\n确认收货后七天内都可以申请。用余额支付的部分退回余额，其余按原支付方式退回。',
  ],
  [
    '金币有什么用？怎样获得？',
    '金币可以在确认订单时抵扣现金，还能和优惠券一起用。\n确认收货、评价商品、完成任务和邀请好友都能获得金币，每一笔都记在“金币明细”里。',
  ],
  [
    '余额怎样提现？',
    '在“我的余额”里点“提现”，第一次需要实名认证并签约。\n支付宝账号的姓名要和实名认证一致，提现一般在一到三个工作日内到账。',
  ],
  [
    '悬赏的问题没有满意的回答，赏金会退吗？',
    '会的。悬赏到期后，没有分出去的赏金会自动退回您的余额。\n想得到更多回答，可以在问题页点“邀请回答”。',
  ],
  [
    '孩子的档案别人能看到吗？',
    '其他家长只能看到孩子的年龄和性别，方便找到同龄的交流对象。\n孩子的昵称、照片、地区和身高体重记录只有您自己能看到。',
  ],
  [
    '不想再看到某个人的内容怎么办？',
    '在对方的帖子或回复上打开菜单，把对方加入黑名单就可以了。\n想恢复的话，到“设置”里的“黑名单”解除。遇到广告或不友善的内容，也欢迎举报。',
  ],
].map(([title = '', content = ''], place) => ({ id: place + 1, title, content }))

/** By the question's id: whether the user found the answer useful */
const votesOf = keptByUser('question votes', () => new Map<number, boolean>())

on('getQuestionList', {}, ({ user }) => ({
  question_list: QUESTIONS.map((question) => {
    // No vote is undefined, which is neither true nor false, so both flags stay 0. At most one of
    // them is 1.
    const vote = votesOf(user.uid).get(question.id)
    return { ...question, like: vote === true ? 1 : 0, dislike: vote === false ? 1 : 0 } as const
  }),
}))

// `is_like` says which button was meant and `state` whether it is now on. Switching one on
// replaces the opposite vote. Switching one off removes only its own vote: after a like, is_like 0
// with state 0 changes nothing.
on('questionLike', { takes: { id: number, is_like: onOff, state: onOff } }, ({ data, user }) => {
  const { id } = QUESTIONS.find(({ id }) => id === data.id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
  const [votes, isUseful] = [votesOf(user.uid), data.is_like === 1]
  if (data.state) votes.set(id, isUseful)
  else if (votes.get(id) === isUseful) votes.delete(id)
})
