/*
 * Gathers the rows of the content tables from the modules that own the data and turns them into
 * the documents that the content route serves. The rows are built once, when the module loads;
 * tableDocument then looks a table up by name and derives its column heads from the rows. Since
 * the heads follow the order of the properties, a row has to begin with its key: wiki_index, for
 * one, puts Id before the spread of the other fields.
 */
import { ParamEnum, type ParamName } from '../../../src/core/tables/parameters.ts'
import { documents } from '../../account/about.ts'
import { taskKinds, taskTemplates } from '../../activities/taskTables.ts'
import { documentRows } from '../../children/documents.ts'
import { enrolmentIndex } from '../../children/enrolment.ts'
import { growthCurves } from '../../children/growth.ts'
import { answerRows, questions } from '../../children/studentStatus.ts'
import { contentLabels, familyCourseRows, studyCourseRows } from '../../lessons/courses.ts'
import { SIGN_NAMES } from '../../pictures/signNames.ts'
import { housingRules, promotionRules } from '../../schools/districtRules.ts'
import { districts } from '../../schools/districts.ts'
import { taggedSchools } from '../../schools/schools.ts'
import { terms } from '../../schools/wiki.ts'
import { regionPaths } from '../regions.ts'
import { parameters } from './parameters.ts'
import { refusalReasons, reportReasons } from './reasons.ts'
import { texts } from './texts.ts'

/** The rows of every table that the app knows; the first column is the key. */
const tables: Record<string, object[]> = {
  parameter: Object.entries(ParamEnum).map(([name, Id]) => ({ Id, Value: parameters[name as ParamName] })),
  texts: Object.entries(texts).map(([Lang, Texts]) => ({ Lang, Texts })),
  image: SIGN_NAMES.map((Name) => ({ Name, Route: `demo/image/${Name}.svg` })),
  about: documents,
  report: reportReasons,
  no_pass_reason: refusalReasons,
  task_finish_type: taskKinds,
  task_template: taskTemplates,

  label_area: regionPaths.map(([province, city, district]) => ({
    Id: Number((district ?? city ?? province)!.value),
    Province: province!.label,
    City: city?.label ?? '',
    District: district?.label ?? '',
  })),
  state_county: regionPaths.map((path) => ({ Id: Number(path.at(-1)!.value), County: path.at(-1)!.label })),

  label_school: taggedSchools.map(({ tag, id, name, otherNames = [], label, branch = 0 }) => ({
    Id: tag,
    Enable: 1,
    Id_School: id,
    Name_Full: name,
    Name_Alt_01: otherNames.join(','),
    Name_Label: label,
    Branch: branch,
  })),
  wiki_text: terms.map(({ title, text }, place) => ({ Id: place + 1, Title: title, Texts: text })),
  wiki_index: terms
    .flatMap(({ names }, place) => names.map((Name) => ({ Name, Explanation: place + 1 })))
    .map((row, place) => ({ Id: place + 1, ...row })),
  house_school_rules: housingRules,
  tools_junior_rules: promotionRules,

  files_index: enrolmentIndex,
  schoolroll_Area: districts.map(({ id, name, suffix }) => ({
    Id: id,
    Area: name,
    Turn_to: 0,
    File: `files${suffix}`,
  })),
  schoolroll_Q: questions.map(({ id, text, tip = '0' }) => ({ Id: id, Text1: text, Tips1: tip })),
  schoolroll_A: answerRows,
  files: documentRows(),
  ...Object.fromEntries(districts.map((district) => [`files${district.suffix}`, documentRows(district)])),

  ...growthCurves,
  fam_sub: familyCourseRows,
  study_sub: studyCourseRows,
  label_content: contentLabels,

  // Known to the app, read by nothing
  feed_sub: [],
  beijing_house: [],
  shop_cate: [],
  fam_cate: [],
}

/** A table as the content server holds it. */
export function tableDocument(name: string) {
  const rows = tables[name]
  // An unknown name gives undefined, which the content route turns into a 404. A known table
  // without rows is an empty array, which is truthy, and so it is still served.
  if (!rows) return undefined
  // Columns are collected from all rows, as some rows may lack an optional property. The Set keeps
  // the order of first appearance, so the first property of the first row becomes the key column.
  // With no rows to read from, Id alone is the head.
  const columns = rows.length ? new Set(rows.flatMap(Object.keys)) : ['Id']
  // Place 0 is falsy and marks the key: rows of Id and Value give Id the type vindex and Value the
  // type string. Numbers are called string as well, but stay numbers in the data.
  const title_info = [...columns].map((col_name, place) => ({ col_name, col_type: place ? 'string' : 'vindex' }))
  return { title_info, data: rows }
}
