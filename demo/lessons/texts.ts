import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const lessons: TextsOf<'lessons'> = {
  // {1} the kind of lessons, {2} their group, {3} the lesson
  suffix_edu_content_three_param: '{1}·{2}：{3}',
  suffix_edu_content_one_param: '{1}，和孩子一起成长',
  study_edu_share_content: '按孩子的年龄挑选好的{1}内容，每天几分钟就能学会',
  study_edu_sub_share_content: '{1}里的这一课值得一看：{2}',
  study_edu_sub_detail_share_content: '{1}·{2}：{3}，几分钟读完就能用',
}
