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

/** Reads the query value `circleFromApp`: id, name and app joined by ","; the name may hold some itself. */
export function parseCircle(circleFromApp: string): Circle {
  const [id = '', ...others] = circleFromApp.split(',')
  const appId = others.length > 1 ? others.pop()! : ''
  return { id, name: others.join(','), appId }
}
