interface Reason {
  Id: number
  Reason: string
}

const numbered = (first: number, ...reasons: string[]): Reason[] =>
  reasons.map((reason, place) => ({ Id: first + place, Reason: reason }))

/** The number tells what a reason is for: up to 100 articles, up to 200 comments, up to 300 users. */
export const reportReasons = [
  ...numbered(1, '广告或推销', '内容虚假，误导家长', '低俗或色情', '泄露孩子或他人隐私', '抄袭或侵权', '危害未成年人'),
  ...numbered(101, '广告或推销', '辱骂、攻击他人', '低俗或色情', '泄露他人隐私', '恶意刷屏'),
  ...numbered(201, '冒充他人或机构', '头像、昵称或简介违规', '频繁发布广告', '骚扰、辱骂他人', '诈骗'),
]

/** Why content was taken down; the first stands for content without a reason of its own. */
export const refusalReasons = numbered(
  1,
  '内容不符合社区规范',
  '含有广告信息',
  '含有不文明用语',
  '泄露他人隐私',
  '与所选分区无关',
  '内容重复发布',
  '图片不清晰或有水印',
  '涉嫌抄袭',
)
