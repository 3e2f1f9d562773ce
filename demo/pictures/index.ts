import { appIcon } from './appIcon.ts'
import { certificate } from './certificate.ts'
import { type Dice, dice } from './dice.ts'
import { goods } from './goods/goods.ts'
import { portrait } from './portrait.ts'
import { article } from './scenes/article.ts'
import { schoolBadge } from './schoolBadge.ts'
import { signs } from './signs/signs.ts'
import { banner, course } from './titleCards.ts'

type Drawing = (dice: Dice, name: string) => string | undefined

const kinds = { portrait, article, goods, course, banner, school: schoolBadge, schoolroll: certificate }
const drawings: Partial<Record<string, Drawing>> = { ...kinds, app: appIcon }

/**
 * An SVG. The same name always gives the same picture, and its words choose what is on it. Without a known kind the name
 * must be one of the signs.
 */
export function picture(kind: keyof typeof kinds, name: string): string
export function picture(kind: string, name: string): string | undefined
export function picture(kind: string, name: string): string | undefined {
  const draw = drawings[kind] ?? signs[name]
  return draw?.(dice(`${kind}/${name}`), name)?.replace(/(\d\.\d\d)\d+/g, '$1')
}
