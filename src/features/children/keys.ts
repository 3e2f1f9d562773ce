/**
 * Holds types alone, which add this feature's text ids to TextIds and the queries of its pages to
 * Queries; nothing of them remains at run time. The empty export makes this a module. Without it,
 * each `declare module` block would declare a module by itself instead of merging into the one at
 * that path.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    /**
     * Interfaces merge, but a member may be declared again only with the very same type. The
     * feature's ids therefore belong in this one union: a second `children` with other ids would
     * not compile. useAssessment takes the title of its modal from `assessment_result`.
     */
    children:
      | 'record_height'
      | 'record_weight'
      | 'fam_height_edit'
      | 'time_height_record'
      | 'time_weight_record'
      | 'height_record_too_early'
      | 'no_child_file_notice'
      | 'no_child_file_notice_weight'
      | 'manage_child_file'
      | 'cal_height_inherited'
      | 'height_father'
      | 'height_mother'
      | 'gender_boy'
      | 'gender_girl'
      | 'high_sure'
      | 'forward'
      | 'relevance'
      | 'link_information_create_file'
      | 'assessment_result'
      | 'record_height_result_short'
      | 'b_low'
      | 'b_high'
      | 'b_a_lower'
      | 'b_a_low'
      | 'b_a_middle'
      | 'b_a_high'
      | 'b_a_higher'
      | 'weight_C_lower'
      | 'weight_C_low'
      | 'C_normal'
      | 'C_high'
      | 'C_higher'
      | 'to_primary_school_share_intend'
      | 'to_primary_school_share_intend_desc'
      | 'to_primary_school_share_main_title'
      | 'to_primary_school_share_main_desc'
      | 'to_primary_school_share_process_title'
      | 'to_primary_school_share_process_desc'
      | 'to_primary_school_share_time_title'
      | 'to_primary_school_share_time_desc'
      | 'to_primary_school_share_policy_title'
      | 'to_primary_school_share_policy_desc'
  }
}

declare module '@/kit/pages/registry' {
  // Each key is the full path of a page, and its value is the shape of that page's query. A flag
  // of type `1` has no form for "off": leave it out, since 0 or false doesn't type-check. A member
  // without a question mark, such as `height` of heightResult, can't be left out.
  interface Queries {
    '/packageTools/young_ascending_small/exchange_questions_answers': { Id?: string }
    '/packageTools/young_ascending_small/young_ascending_small': { share?: 1; Id?: string }
    '/packageTools/young_ascending_small/policy_document': { Id?: string }
    '/packageTools/young_ascending_small/policy_document_detail': { link: string; name: string; Area?: string }
    '/packageTools/young_ascending_small/admission_process': { Id?: string }
    '/packageTools/young_ascending_small/time_arrangement': { Id?: string }
    '/packageTools/children_files/edit_file': {
      is_new?: 1
      back_step?: 1
      origin?: boolean
      item?: string
      firstOpen?: string
      next?: string
    }
    '/packageTools/family_education/contentDetails/heightDetail': {
      title?: string
      type?: number
      index?: number | string
      link?: string
      id?: number | string
      nav_title?: string
      cate?: string
      isHeight?: boolean
      from?: string
      unitId?: string
      fromLink?: string
      share?: 1
      name?: string
      length?: string
    }
    '/packageTools/family_education/contentDetails/heightResult': { height: string }
    '/packageTools/family_education/contentDetails/manage_height': { isHeight: boolean }
    '/packageTools/student_status/student_status_file': { file: string }
    '/packageTools/student_status/student_status_folder': {
      id?: number
      file?: string
      jump?: string
      share?: number
      states?: string
    }
    '/packageTools/student_status/student_status_tools': { areaId?: number | string; share?: number; scene?: string }
    '/packageTools/student_status/student_status_main': { areaId?: string; share?: number; scene?: string }
  }
}
