/*
 * Makes a square portrait of 200 from a name. A word for mother, father, girl or boy in the name
 * settles who is shown, and otherwise one roll chooses between a person, a single object and an
 * outdoor view.
 */
import type { Dice } from './dice.ts'
import { person, type Who } from './people.ts'
import { outdoors } from './scenes/outdoors.ts'
import { rect, svg, thing } from './shapes.ts'

const GROUNDS = ['#D6E6FF', '#FFE3D6', '#DDF1E6', '#FFEFC7', '#E6E1F8', '#D5EEF5', '#FBDDE2']

const WORDS: [RegExp, Who][] = [
  [/mother|妈/, 'mother'],
  [/father|爸/, 'father'],
  [/girl|女/, 'girl'],
  [/boy|男/, 'boy'],
]

const PETS = [
  'cat-face',
  'dog-face',
  'rabbit-face',
  'hibiscus',
  'sunflower',
  'cherry-blossom',
  'tulip',
  'panda',
  'potted-plant',
]

/** The person that the name tells; for other names now and then a pet, a flower or a view. */
export function portrait(dice: Dice, name: string) {
  const who = WORDS.find(([words]) => words.test(name))?.[1]
  const ground = rect(0, 0, 200, 200, dice.pick(GROUNDS))
  const chance = dice.roll()
  if (who || chance < 0.72) {
    // Mothers stand three times in six, so half of the unnamed people are mothers.
    const anybody = ['mother', 'mother', 'mother', 'father', 'girl', 'boy'] as const
    return svg(200, 200, ground + person(dice, who ?? dice.pick(anybody)))
  }
  if (chance < 0.86) return svg(200, 200, ground + thing(dice.pick(PETS), 100, 104, 132))
  // The scale makes the 480 by 360 scene about 269 by 202, which fills the height. The shift of 60
  // counts in scene lengths, so x 60 to 417 shows, close to the middle.
  return svg(200, 200, `<g transform="scale(.56) translate(-60 0)">${outdoors(dice, false)}</g>`)
}
