const TOO_LONG = 11

/** The tags that fit beside the app's picture on the shared page: at most three, and fewer when they are long. */
export function headTags(tags: string[]) {
  const kept = tags.slice(0, 3)
  if (kept.join('').length < TOO_LONG) return kept
  const isFirstAlone = kept.length === 3 && kept.slice(0, 1).join('').length >= TOO_LONG
  return kept.slice(0, isFirstAlone ? 1 : -1)
}
