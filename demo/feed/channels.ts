/** The partitions under which articles are filed. */
export const channels = [
  { id: 11, title: '幼升小', shortName: '幼升小' },
  { id: 12, title: '小升初', shortName: '小升初' },
  { id: 13, title: '作业与学习', shortName: '学习' },
  { id: 14, title: '亲子阅读', shortName: '阅读' },
  { id: 15, title: '周末去哪儿', shortName: '周末' },
  { id: 16, title: '吃饭与长高', shortName: '健康' },
  { id: 17, title: '情绪与沟通', shortName: '情绪' },
  { id: 18, title: '好物分享', shortName: '好物' },
]
