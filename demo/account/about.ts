/**
 * Turns the texts of the legal and community documents into HTML once, when the module loads. The
 * helper wraps each line in its own paragraph element and joins the results without a separator.
 * It does no escaping, so a literal angle bracket or ampersand in a line must be written as an
 * entity.
 */
const paragraphs = (...lines: string[]) => lines.map((line) => `<p>${line}</p>`).join('')

/** The agreement and the privacy policy open as pages of their own; the list of documents leaves out number 4. */
export const documents = [
  {
    Id: 1,
    Name: '用户协议',
    Detail: paragraphs(
      '使用Velmora前，请先阅读完整的《Velmora用户使用协议》。',
      '请真实、友善地分享，不发布广告、侵权或伤害他人的内容。您发布的内容归您所有，您可以随时修改或删除。',
    ),
  },
  {
    Id: 2,
    Name: '隐私条款',
    Detail: paragraphs(
      '我们只在提供服务需要时收集和使用您的信息，不会出售给任何人。',
      '孩子的档案只有您自己看得到。您可以随时查看、更正、导出或删除您的信息，也可以注销账号。',
    ),
  },
  {
    Id: 3,
    Name: '免责声明',
    Detail: paragraphs(
      '一、社区里的文章、帖子、回答和点评代表作者个人观点，请结合孩子的实际情况参考。',
      '二、身高、体重评估依据参考标准计算，不能代替医生的诊断。如有疑虑，请及时就医。',
      '三、学校、学区和入学政策会随时调整，我们尽力及时更新，报名前请以教育主管部门当年公布的文件为准。',
      '四、商品由商家销售和发货。遇到问题，您可以申请售后，也可以联系客服，我们会协助处理。',
    ),
  },
  { Id: 4, Name: '内部说明', Detail: '' },
  {
    Id: 5,
    Name: '社区规范',
    Detail: paragraphs(
      '这里是家长互相帮忙的地方。请像对待邻居一样对待每一位家长。',
      '不发布孩子的姓名、学校班级、住址等隐私信息；发布别人的照片前，先征得同意。',
      '不做广告，不制造焦虑，不嘲笑任何孩子。看到不合适的内容，请点“举报”，我们会尽快处理。',
    ),
  },
]
