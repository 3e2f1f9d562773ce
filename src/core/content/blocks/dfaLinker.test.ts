/*
 * Checks which terms `dfa_parse` turns into links and which ones `dfa_parse_keywords` collects.
 * The helper builds a tree from the terms, links the text and shortens every anchor to brackets,
 * so expectations stay readable.
 */
import { expect, it } from 'vitest'
import { build_dfa_tree, dfa_parse, dfa_parse_keywords } from './dfaLinker'

/** The text with every link written as [term]. */
function link(text: string, terms: string[], linked = new Set<string>(), ...rest: [string[]?, Map<string, object>?]) {
  const html = dfa_parse(text, build_dfa_tree(terms), linked, [{ name: 'class', value: 'term' }], ...rest)
  // The back-reference shortens an anchor only when its address equals its text, so a mismatch
  // would stay visible.
  return html.replace(/<a class="term" href="(.*?)">\1<\/a>/g, '[$1]')
}

// In 北京大路口 the walk fails at 路 after three characters and resumes at 京, one behind its start,
// which finds 京大路.
it.each([
  ['the longer of two terms, then the shorter', ['北京', '北京大学'], '北京大学在北京', '[北京大学]在[北京]'],
  ['the shorter when the longer breaks off', ['北京', '北京大学'], '我在北京大', '我在[北京]大'],
  ['a term that starts inside a failed one', ['北京大学', '京大路'], '北京大路口', '北[京大路]口'],
  ['a term only once', ['北京'], '北京北京', '[北京]北京'],
  ['a Latin term beside Chinese', ['AI'], 'AI课程', '[AI]课程'],
  ['no part of a Latin word', ['AI'], 'OpenAI和AIR', 'OpenAI和AIR'],
  [
    'no tag and no link that is there already',
    ['北京'],
    '<img alt="北京"><a>北京</a>3<5北京',
    '<img alt="北京"><a>北京</a>3<5[北京]',
  ],
])('links %s', (_, terms, text, result) => {
  expect(link(text, terms)).toBe(result)
})

it('links a term once over all texts of a caller', () => {
  const linked = new Set<string>()
  expect(link('在北京', ['北京'], linked)).toBe('在[北京]')
  expect(link('在北京', ['北京'], linked)).toBe('在北京')
})

it('links nothing inside an excluded name, nor inside a term that is linked already', () => {
  const terms = ['松果实验小学', '松果实验小学分校', '实验小学']
  const text = '松果实验小学、松果实验小学分校、松果实验小学分校和实验小学'
  // An excluded or already linked name is still consumed whole, so the 实验小学 within it is passed
  // over and only the free-standing one at the end is linked.
  expect(link(text, terms, new Set(), ['松果实验小学'])).toBe(
    '松果实验小学、[松果实验小学分校]、松果实验小学分校和[实验小学]',
  )
})

it('leaves out excluded names and other names of what is linked, and goes on behind them', () => {
  const school = { fullName: '北京一中', altNames: ['一中'] }
  const schools = new Map([
    ['北京一中', school],
    ['一中', school],
  ])
  const terms = ['北京一中', '一中', '二中', '三中']
  // Once 一中 is linked, its record gives 北京一中 as the full name, which rules that out too.
  expect(link('一中即北京一中，二中，三中', terms, new Set(), ['二中'], schools)).toBe('[一中]即北京一中，二中，[三中]')
})

it('collects the terms of a text', () => {
  const tree = build_dfa_tree(['点读笔', '点读', '绘本'])
  // 点读 waits as a candidate while 笔 can follow, so the longer term wins first; before 绘 it is
  // taken at once.
  expect([...dfa_parse_keywords(tree, '绘本配点读笔，点读绘本')]).toEqual(['绘本', '点读笔', '点读'])
})
