/*
 * Holds the Chinese wording for growth records, height and weight assessments, and the shared
 * pages about starting primary school, each text under a fixed id. The texts are plain data; a
 * marker such as {1} stays in the string until the code that shows it puts a value in.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

/**
 * Heights have two texts for falling outside the inherited range and five for the comparison with
 * children of the same age. The five weight texts do not share one prefix, so their ids cannot be
 * built from the step's name alone. Of the shared pages, the four titles that name a district
 * contain {1}, while their descriptions do not.
 */
export const children: TextsOf<'children'> = {
  // Growth records
  record_height: '记录身高',
  record_weight: '记录体重',
  fam_height_edit: '修改记录',
  time_height_record: '身高记录',
  time_weight_record: '体重记录',
  height_record_too_early: '记录日期不能早于孩子的生日',
  no_child_file_notice: '添加孩子档案，就能记录和评估身高',
  no_child_file_notice_weight: '添加孩子档案，就能记录和评估体重',
  manage_child_file: '管理孩子档案',

  // The inherited height: {1} and {2} its range
  cal_height_inherited: '遗传身高预测',
  height_father: '父亲身高',
  height_mother: '母亲身高',
  gender_boy: '男孩',
  gender_girl: '女孩',
  high_sure: '开始预测',
  forward: '前往',
  relevance: '关联',
  // Shown as two lines, cut at the comma
  link_information_create_file: '您还没有孩子档案，创建后就能关联',

  // The assessment of a height
  assessment_result: '评估结果',
  record_height_result_short: '评估结果',
  b_low: '低于遗传身高的预期范围。先看看睡眠、饮食和运动，建议三个月后复测；如果仍然偏低，请咨询儿科医生。',
  b_high: '高于遗传身高的预期范围。多数情况不用担心；如果最近长得特别快，请留意有没有提前发育，并咨询儿科医生。',
  b_a_lower: '明显低于同龄孩子。建议带上以往的身高记录，尽早到儿科或生长发育门诊检查。',
  b_a_low: '比同龄孩子略矮，仍在正常范围。保证充足睡眠和每天一小时户外运动，每三个月量一次。',
  b_a_middle: '和同龄孩子差不多，长得很好。继续保持，每半年量一次就可以。',
  b_a_high: '比同龄孩子略高，长得很好。继续保持均衡饮食和规律作息。',
  b_a_higher: '明显高于同龄孩子。如果父母也高，通常不用担心；如果最近长得特别快，请咨询儿科医生。',

  // The assessment of a weight
  weight_C_lower: '体重明显偏低。建议记录一周的饮食，并带孩子到儿科检查。',
  weight_C_low: '体重略低，仍在正常范围。三餐加一次奶和坚果点心，每月称一次。',
  C_normal: '体重正常，吃动平衡得很好，继续保持。',
  C_high: '体重略高，仍在正常范围。少喝甜饮料，每天多动半小时。',
  C_higher: '体重明显偏高。建议先减少零食和甜饮料，并咨询儿科医生，不要让孩子节食。',

  // From kindergarten to primary school: {1} the district
  to_primary_school_share_intend: '幼升小要准备哪些材料？做个小测试就知道',
  to_primary_school_share_intend_desc: '回答几个问题，得到一份属于您家的材料清单',
  to_primary_school_share_main_title: '{1}幼升小指南',
  to_primary_school_share_main_desc: '流程、时间、政策和材料，一站看全',
  to_primary_school_share_process_title: '{1}幼升小入学流程',
  to_primary_school_share_process_desc: '从信息采集到拿到通知书，一步步说清楚',
  to_primary_school_share_time_title: '{1}幼升小时间安排',
  to_primary_school_share_time_desc: '重要的日子都标好了，别错过',
  to_primary_school_share_policy_title: '{1}幼升小政策文件',
  to_primary_school_share_policy_desc: '入学政策整理好了，随时可以查',
}
