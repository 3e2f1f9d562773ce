/*
 * Deletes one thread and votes in another. Both outcomes are read from the thread's own address,
 * where a deleted thread leaves a notice and a vote marks its option as chosen.
 */
import { press, says } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

const THREAD = '/#/pages/index/news/news?id=t1951'
const VOTE = '/#/pages/index/news/news?id=t1101'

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
  voting: {
    at: VOTE,
    // The option is chosen first, since 投票 is what sends the vote.
    steps: ({ page }) => press(page, '金山海边'),
    // Narrows the page to the vote that holds this option.
    within: (page) => page.locator('.vote', { hasText: '金山海边' }),
    taps: ['投票'],
    sends: 'voteLog',
    succeeds: '金山海边(已选)',
    showsAtOnce: true,
    refusal: ['ERR_TIME_END', '操作失败，请重试'],
    truth: [VOTE, '金山海边(已选)'],
  },
})
