import { openHyperlink } from '@/core/content/blocks/hyperlinks'
import { goSchoolInfo } from '@/core/start/appHelpers'
import { checkSchoolName, getSchoolId, startCheckSchool, stopCheckSchool } from './schoolNames'
import { checkSentence, getExplanation, startCheck, stopCheck } from './terms'

/** The school whose page shows a text */
export interface OwnSchool {
  id: string
  name: string
}

const styled = (value: string) => [{ name: 'style', value }]
const IN_TEXT = styled('font-size: inherit;')
const IN_EXPLANATION = styled('font-size:13px; font-weight:600;')

/** The markup of texts that stand together, with each term and each other school linked once in all of them. */
export async function markTexts(texts: string[], own: OwnSchool) {
  await Promise.all([startCheck(), startCheckSchool()])
  const marked = texts.map((text) => checkSchoolName(checkSentence(text, IN_TEXT), IN_TEXT, own.name, own.id))
  stopCheck()
  stopCheckSchool()
  return marked.map((text) => `<p style="font-size: inherit;">${text}</p>`)
}

/** The explanation of a word with the other terms in it linked; nothing for a word without one. */
export function explain(word: string) {
  const term = getExplanation(word)
  if (typeof term?.content !== 'string') return undefined
  const content = checkSentence(term.content, IN_EXPLANATION, word)
  stopCheck()
  return { ...term, content }
}

/** Follows a link that is no term: to an article of the editors, or to another school. */
export function followLink(target: string, own: OwnSchool) {
  if (target.includes('id=f')) return void openHyperlink(target.replace(/^\/*/, '/'))
  const schoolId = getSchoolId(target)
  if (schoolId && schoolId !== own.id) goSchoolInfo(schoolId)
}
