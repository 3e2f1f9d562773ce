/*
 * Adds this feature's names to interfaces that other modules own, so that the compiler checks
 * session values, text ids and page queries wherever they are used. It holds types only, and
 * nothing here runs. The import makes the file a module, which lets `declare module` extend those
 * interfaces instead of declaring the modules anew.
 */
import type { SchoolQuery } from './records'

declare module '@/core/session/temporaryConfig' {
  // districts/keys.ts extends the same interface, and TypeScript rejects a name that is declared
  // twice with different types.
  interface TemporaryValues {
    /** The part of a name that the school list is narrowed to */
    schoolKeyWord: string
    /** What the school list asked for last. Not read yet. */
    schoolScreen: SchoolQuery
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    /**
     * An id must stand here before code can use it as a TextId, as the tables in choices.ts do.
     * The housing share texts come in pairs: housingShare accepts a wording only if both its
     * `_share_title` and its `_share_desc` are known, so removing one of the two breaks its
     * callers.
     */
    schools:
      | 'area'
      | 'other_city_schools'
      | 'school_detail_share_content'
      | 'school_detail_share_desc'
      | 'tools_schoolbase_title'
      | 'tools_schoolbase_001'
      | 'tools_schoolbase_002'
      | 'tools_schoolbase_003'
      | 'tools_schoolbase_currentgrade'
      | 'tools_schoolbase_district'
      | 'tools_schoolbase_property'
      | 'tools_schoolbase_filter'
      | 'tools_schoolbase_pleasechoose'
      | 'tools_schoolbase_reset'
      | 'tools_schoolbase_ensure'
      | 'tools_schoolbase_student'
      | 'tools_schoolbase_board'
      | 'tools_schoolbase_score'
      | 'tools_schoolbase_public'
      | 'tools_schoolbase_public_all'
      | 'tools_schoolbase_public_nolimit'
      | 'tools_schoolbase_public_internal'
      | 'tools_schoolbase_public_overseas'
      | 'tools_schoolbase_private'
      | 'tools_schoolbase_private_nolimit'
      | 'tools_schoolbase_private_internal'
      | 'tools_schoolbase_private_international'
      | 'tools_schoolbase_private_bilingual'
      | 'tools_schoolbase_private_foreigner'
      | 'tools_schoolbase_student_nolimit'
      | 'tools_schoolbase_student_city'
      | 'tools_schoolbase_student_district'
      | 'tools_schoolbase_board_nolimit'
      | 'tools_schoolbase_board_oncampus'
      | 'tools_schoolbase_board_offcampus'
      | 'house_school_house_school'
      | 'school_school_house_house'
      | 'rules_school_house'
      | 'select_school_house_policies'
      | 'tools_choosehouse'
      | 'tools_chooseschool'
      | 'other_city_house'
      | 'school_housing_share_title'
      | 'school_housing_share_desc'
      | 'housing_to_school_share_title'
      | 'housing_to_school_share_desc'
      | 'school_to_housing_share_title'
      | 'school_to_housing_share_desc'
      | 'housing_to_shool_result_share_title'
      | 'housing_to_shool_result_share_desc'
      | 'school_to_housing_result_share_title'
      | 'school_to_housing_result_share_desc'
      | 'school_housing_policy_share_title'
      | 'school_housing_policy_share_desc'
  }
}

declare module '@/kit/pages/registry' {
  // Result pages take `type` as the number 0 or 1, while the `_tools` pages declare it as text,
  // the form directionOf compares. A result page may lack `searchId`; readSearchId then yields ''
  // and useResult reports a missing record without a request. `pt` and `st` are given as numbers,
  // but readSchoolLink parses them from text, where anything unreadable counts as 0.
  interface Queries {
    '/packageTools/school-choice/school-detail': { id: string; pt?: number; st?: number; share?: 1; scene?: string }
    '/packageTools/school-choice/school-news-more/school-news-more': { id: string; share?: 1 }
    '/packageTools/school_counterpart/school_counterpart_result': { type: 0 | 1; searchId?: number }
    '/packageTools/school_counterpart/school_counterpart_tools': { type?: string }
    '/packageTools/school_district_housing/school_district_housing_result': { type: 0 | 1; searchId?: number }
    '/packageTools/school_district_housing/school_district_housing_rules': { id: number | string }
    '/packageTools/school_district_housing/school_district_housing_tools': { type?: string; share?: 1 }
    '/packageTools/school-choice/school-choice': { share?: 1 }
  }
}
