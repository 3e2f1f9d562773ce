/** In characters */
const ROOM_FOR_TAGS = 10

/** Tags that are too long together lose the last one, and of three the second too when the first fills the row. */
export function trimmedTags(tags: string[]) {
  if (tags.join('').length <= ROOM_FOR_TAGS) return tags
  const [first = ''] = tags
  return tags.length === 3 && first.length > ROOM_FOR_TAGS ? [first] : tags.slice(0, -1)
}
