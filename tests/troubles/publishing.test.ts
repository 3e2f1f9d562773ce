/*
 * Publishes a thread in a circle given by the address, then looks for its title on the profile
 * page.
 */
import { press, says } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

await checkTroubles({
  'publishing a thread': {
    at: '/#/community/post/post?editorType=0&circleFromApp=c101,学习-作业不拖拉,',
    async steps({ page, type }) {
      await type('标题', '周末去哪里玩')
      await type('正文', '两个地方，大家帮我们选')
      // 发表 is pressed twice. This press only leads to the choice of 推荐年龄; the one in the taps
      // sends the thread.
      await press(page, '发表')
      await says(page, '推荐年龄')
    },
    taps: ['发表'],
    sends: 'post',
    succeeds: '发布成功',
    refusal: ['ERR_WEIXIN_CONTENT_SECURITY', '不合适的文字'],
    warning: ['内容可能已发布', '查看主页'],
    truth: ['/#/mine/person', '周末去哪里玩'],
  },
})
