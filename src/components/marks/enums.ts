import type { ValueOf } from '@/core/base/enumeration'

/** Kinds of ks-corner-mark. The first is a count or, without one, a dot. */
export const cornerMarkType = { redDot: 0, new: 1, valueUp: 2, up: 3, smallRedDot: 4 } as const

/** Properties of a ks-corner-mark */
export interface Mark {
  type: ValueOf<typeof cornerMarkType>
  text?: string
  num?: number
}
