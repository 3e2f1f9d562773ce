/** What an app is rated by: `key` is the name, `value` the explanation. */
export const dimensions = [
  { id: 'content', key: '课程内容', value: '知识是否准确、成体系，难度是否适合它标明的年龄。' },
  { id: 'teaching', key: '老师讲解', value: '讲得是否清楚、有耐心，孩子愿不愿意听下去。' },
  { id: 'effect', key: '学习效果', value: '用过一段时间以后，孩子的兴趣和能力有没有看得见的变化。' },
  { id: 'ease', key: '使用体验', value: '是否流畅好用，有没有广告打扰，是否照顾孩子的眼睛。' },
]
