/** All in which heights and weights differ on the screen. */
export const KINDS = {
  height: {
    name: '身高',
    unit: 'cm',
    listTitle: '管理身高记录',
    tables: { boy: 'fam_boy_shengao', girl: 'fam_girl_shengao' },
    texts: { record: 'record_height', list: 'time_height_record', noChild: 'no_child_file_notice' },
    /** From far below the curves to far above them */
    verdicts: ['b_a_lower', 'b_a_low', 'b_a_middle', 'b_a_high', 'b_a_higher'],
  },
  weight: {
    name: '体重',
    unit: 'kg',
    listTitle: '管理体重记录',
    tables: { boy: 'fam_boy_tizhong', girl: 'fam_girl_tizhong' },
    texts: { record: 'record_weight', list: 'time_weight_record', noChild: 'no_child_file_notice_weight' },
    verdicts: ['weight_C_lower', 'weight_C_low', 'C_normal', 'C_high', 'C_higher'],
  },
} as const

/** The kind that the query key `isHeight` names */
export const kindOf = (isHeight = 'true') => (isHeight === 'true' ? 'height' : 'weight')
