import ChoiceSheet from '../overlays/ChoiceSheet.vue'
import { openOverlay } from '../overlays/shown'
import { coverPages } from '../pages/stack'

interface StandIn<Choice extends string> {
  title: string
  lines: string[]
  /** The possible outcomes and their texts */
  choices?: Record<Choice, string>
}

/**
 * Stands for another app that a phone would open: tells what would happen there and lets the person choose the outcome.
 * '' means that the person cancelled.
 */
export function standIn<Choice extends string>({ title, lines, choices }: StandIn<Choice>): Promise<Choice | ''> {
  const outcomes = Object.keys(choices ?? {}) as Choice[]
  const items = outcomes.map((outcome) => choices![outcome])
  const uncoverPages = coverPages()
  return new Promise((resolve) => {
    openOverlay<number>(ChoiceSheet, { title, lines, items }, (index = -1) => {
      uncoverPages()
      resolve(outcomes[index] ?? '')
    })
  })
}
