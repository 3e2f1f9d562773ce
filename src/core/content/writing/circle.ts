/** Where something is written. */
export interface Circle {
  id: string
  /** The channel, "-" and the circle */
  name: string
  /** The education app that the circle is about, '' without one */
  appId: string
  appName?: string
  /** Its channel */
  distId?: string
}

/** Id, name and education app of the circle that something is written in; empty for none */
export type CircleFromApp = string[]

/** Writes the query value `circleFromApp`. */
export const circleToText = (circle: CircleFromApp) => circle.join(',')

/** Reads the query value `circleFromApp`. The name may hold some "," itself. */
export function parseCircle(circleFromApp: string): Circle {
  const [id = '', ...others] = circleFromApp.split(',')
  const appId = others.length > 1 ? others.pop()! : ''
  return { id, name: others.join(','), appId }
}
