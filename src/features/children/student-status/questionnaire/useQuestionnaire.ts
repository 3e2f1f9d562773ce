import { computed, ref } from 'vue'
import { toast } from '@/kit/overlays'
import { yearOfEntry } from '../folders'
import { DISTRICT_STEP, type FolderQuestionState } from '../records'
import type { District, SchoolrollAnswer } from '../schoolroll'

const FIRST_QUESTION = 1
const AGE_QUESTIONS = [13, 14]

/** The birthdays of children who are of age, too old or too young to enter school in that year */
function birthdaysOf(age: string, year?: number) {
  if (!year) return ''
  if (age === '适龄') return `${year - 7}年9月1日-${year - 6}年8月31日`
  if (age === '超龄') return `${year - 7}年9月1日以前`
  return age === '低龄' ? `${year - 6}年8月31日以后` : ''
}

/** A run through the questions, which begins with the choice of a district. `finish` gets it after the last answer. */
export function useQuestionnaire(
  districts: () => District[],
  finish: (states: FolderQuestionState[], district: District) => void,
) {
  const states = ref<FolderQuestionState[]>([])
  /** The id of the selected district or answer */
  const selected = ref<number>()

  const district = computed(() => districts().find(({ Id }) => Id === (states.value[0]?.select ?? selected.value)))
  const question = computed(() =>
    states.value.length ? district.value?.getQuestion(states.value.at(-1)!.currentId) : undefined,
  )
  const answer = computed(() => question.value?.answerList.find(({ id }) => id === selected.value))

  const withArea = (text: string) => text.replace('{1}', district.value?.Area ?? '')

  function textOf({ Text2 }: SchoolrollAnswer) {
    const asksAge = AGE_QUESTIONS.includes(question.value?.id ?? 0)
    return asksAge ? birthdaysOf(Text2, district.value && yearOfEntry(district.value, states.value)) : withArea(Text2)
  }

  const shown = computed(() => {
    if (!question.value) {
      return {
        heading: '孩子准备入学区域',
        tip: '',
        choices: districts().map(({ Id, Area }) => ({ id: Id, text: Area })),
      }
    }
    const { Text1, tip, answerList } = question.value
    return { heading: withArea(Text1), tip, choices: answerList.map((one) => ({ id: one.id, text: textOf(one) })) }
  })

  /** The short forms of the answers so far, and last that of the question on screen */
  const progress = computed(() => {
    if (!question.value) return []
    const answers = [...states.value.slice(1).map(({ select }) => district.value?.getAnswer(select)), answer.value]
    return answers.map((one) => one?.abbreviate ?? '')
  })

  const hasChoice = computed(() => shown.value.choices.some(({ id }) => id === selected.value))
  const isLast = computed(() => answer.value?.jump === 0)

  function next() {
    if (!hasChoice.value || !district.value) return toast({ title: '请先完成上方选择' })
    const currentId = question.value ? answer.value?.jump : FIRST_QUESTION
    if (currentId === undefined || (currentId && !district.value.getQuestion(currentId))) {
      return toast({ title: '该地区的题目暂不完整' })
    }
    const run = [...states.value, { id: question.value?.id ?? DISTRICT_STEP, select: selected.value ?? 0, currentId }]
    if (!currentId) return finish(run, district.value)

    const askedBefore = states.value.findIndex(({ id }) => id === currentId)
    states.value = askedBefore < 0 ? run : run.slice(0, askedBefore)
    selected.value = undefined
  }

  /** Shows a step of the run again, with its choice. */
  function backTo(place: number) {
    selected.value = states.value[place]?.select
    states.value = states.value.slice(0, place)
  }

  return { states, selected, shown, progress, hasChoice, isLast, next, backTo }
}
