/*
 * Lists the papers a family gathers for primary school enrolment and turns them into rows. The
 * list is the same for all districts; documentRows adds what differs, such as the years of tenancy
 * and the hall. Fields left out of an entry are filled in there, so an entry names only what is
 * special to it.
 */
import type { District } from '../schools/districts.ts'

interface Document {
  id: number
  name: string
  /** 1 identity, 2 home, 3 work, 4 residence permit, 5 over age, 6 registration */
  type: number
  introduce?: string
  needs?: string
  /** The titles of its sample pictures */
  pictures?: string[]
  notes?: string
  /** Month and day, in the year of entry */
  deadline?: string
  /**
   * Handled at the service hall, so the row names the hall and, for a known district, its
   * coordinate.
   */
  atHall?: boolean
}

/**
 * Ids run in blocks of ten by type: type 2 starts at 11, type 3 at 21. Id 12 is also referred to
 * by number in documentRows.
 */
const documents: Document[] = [
  {
    id: 1,
    name: '户口簿',
    type: 1,
    introduce: '全家的户口簿原件。父母和孩子不在一本上的，每一本都要带。',
    needs: '首页、户主页、父母页和孩子页的复印件各一份',
    pictures: ['户口簿首页', '户口簿户主页', '户口簿孩子页'],
    deadline: '5月5日',
  },
  {
    id: 2,
    name: '父母身份证',
    type: 1,
    introduce: '父母双方的居民身份证原件，请先看看是否还在有效期内。',
    needs: '正反面复印在同一张纸上，一份',
  },
  {
    id: 3,
    name: '孩子的出生医学证明',
    type: 1,
    introduce: '孩子出生时由医院开具，用来证明亲子关系。',
    needs: '原件和复印件一份',
    deadline: '4月15日',
    notes: '遗失的话，请到出生医院补办，大约需要两周。',
  },
  {
    id: 4,
    name: '祖辈亲属关系证明',
    type: 1,
    introduce: '房产在祖父母或外祖父母名下时，证明他们和孩子的关系。',
    needs: '祖辈的户口簿或派出所开具的证明',
    notes: '父母和孩子名下都没有住房时才能使用。',
  },
  { id: 5, name: '孩子的一寸照片', type: 1, pictures: [], deadline: '' },
  {
    id: 11,
    name: '不动产权证书',
    type: 2,
    introduce: '证明您家在本区有住房，也就是平常说的房本。',
    needs: '原件，以及首页、信息页、户型图的复印件',
    notes: '还没拿到房本的，可以用购房合同、发票和入住通知代替。',
  },
  {
    id: 12,
    name: '租房合同和登记备案',
    type: 2,
    introduce: '在本区租房居住的证明。',
    needs: '租房合同、备案证明和房东的房本复印件',
    deadline: '4月30日',
    atHall: true,
  },
  {
    id: 13,
    name: '近半年水电费单据',
    type: 2,
    introduce: '证明一家人真的住在这里，纸质单据和手机账单截图都可以。',
    needs: '连续六个月的水费或电费单据',
  },
  {
    id: 21,
    name: '劳动合同和社保记录',
    type: 3,
    introduce: '父母在北京工作的证明。',
    needs: '有效期内的劳动合同，以及近一年的社保缴费记录',
    notes: '社保记录可以在网上打印，不用跑窗口。',
  },
  {
    id: 22,
    name: '营业执照',
    type: 3,
    introduce: '自己经营的家庭，用营业执照证明工作情况。',
    needs: '执照副本原件和近一年的完税证明',
  },
  {
    id: 31,
    name: '北京市居住证',
    type: 4,
    introduce: '父母双方的居住证。还没有的话请尽早申请，办理大约需要15天。',
    needs: '身份证、居住证明和近期照片',
    deadline: '4月30日',
    atHall: true,
  },
  {
    id: 41,
    name: '超龄入学情况说明',
    type: 5,
    introduce: '孩子去年已经到了入学年龄但没有上学，请写明原因。',
    needs: '家长签字的说明；因病推迟的，附上医院证明',
  },
  {
    id: 51,
    name: '{1}年学龄人口信息采集表',
    type: 6,
    introduce: '{1}年5月1日起，在网上填写孩子和家庭的信息，提交后打印一份。',
    needs: '以上所有材料的照片',
    notes: '提交前请核对孩子的姓名和身份证号，提交后修改需要到现场办理。',
    deadline: '5月31日',
  },
]

/**
 * Stands in a row for a text that is absent.
 */
const EMPTY = '0'

/** The documents as one district wants them; without a district, as the whole city does. */
export function documentRows(district?: District) {
  const tenancy = district ? `需要在${district.name}连续租住满${district.tenancyYears}年。` : '各区要求的居住年限不同。'
  const hall = `${district?.name ?? '北京市'}政务服务中心`
  return documents.map((document) => {
    // Defaults replace only a missing field. An empty deadline stays empty and gives EMPTY as
    // Time, while a missing one becomes 5月31日.
    const { id, name, type, introduce = EMPTY, needs = EMPTY, notes = EMPTY, deadline = '5月31日', atHall } = document
    // Without pictures the name serves as the one title, less its year: {1}年学龄人口信息采集表 gives
    // 学龄人口信息采集表.svg. An empty list gives EMPTY instead.
    const { pictures = [name.replace('{1}年', '')] } = document
    return {
      Id: id,
      Name: name,
      Introduce: id === 12 ? introduce + tenancy : introduce,
      Pictures: pictures.map((title) => `${title}.svg`).join(',') || EMPTY,
      Type: type,
      Time: deadline ? `{1}年${deadline}` : EMPTY,
      Get1: needs,
      Get2: atHall ? hall : EMPTY,
      Get3: notes,
      Coordinate: atHall && district ? district.hall : EMPTY,
      Yeardecide: 1,
      Year: 0,
      Year2: 0,
    }
  })
}
