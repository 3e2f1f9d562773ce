/** The education apps */
export const apps = [
  app('a1', '思维小火车', '一年级数学题', 8.6, ['数学思维', '每天十分钟', '一到三年级', '动画讲解', '错题重练']),
  app('a2', '画笔说故事', '儿童画外婆-3', 9.2, ['美术', '创意', '四到十岁', '作品展', '直播点评']),
  app('a3', '古诗小院', '晚安故事-2', 7.8, ['语文', '古诗词', '朗读', '小学必背', '配音']),
  app('a4', '拼读星球', '自然拼读-4', 8.1, ['英语', '自然拼读', '启蒙', '跟读', '分级绘本']),
  app('a9', '英语跟读旧版', '绘本书单-5', 6.4, ['英语', '跟读']),
]

function app(id: string, title: string, picture: string, grade_final: number, tags: string[]) {
  return { id, title, pic: `demo/course/${picture}.svg`, grade_final, tags }
}

/** What an app is rated by */
export const dimensions = ['课程内容', '老师讲解', '学习效果', '使用体验'].map((key, index) => ({ id: index + 1, key }))

/** The goods that belong to an app, by its id */
export const goodsOfApps: Record<string, string[]> = { a1: ['1004'], a2: ['1005', '1006'], a3: ['1002'], a4: ['1002'] }
