import { readSessionText, writeSessionText } from '../io/storage'

/** What phone the browser plays, for the session: "?device=ios&appSource=6" before the "#" of the address. */
export function played(trait: 'device' | 'appSource'): string | null {
  const asked = new URLSearchParams(location.search).get(trait)
  if (asked) writeSessionText(trait, asked)
  return asked || readSessionText(trait)
}
