import { says } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

const THREAD = '/#/pages/index/news/news?id=t1951'

await checkTroubles({
  'deleting a thread': {
    at: THREAD,
    steps: ({ page }) => says(page, '暂无回帖'),
    taps: ['更多', '删除', '确认'],
    sends: 'DeleteMyThread',
    succeeds: '删除成功',
    refusal: ['ERR_INVALID_USER_DELETE', '操作失败，请重试'],
    truth: [THREAD, '内容已经被删除'],
    toLogin: ['关注'], // whoever isn't signed in is offered no "删除"
  },
})
