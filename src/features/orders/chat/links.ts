const LINK = /(https?:\/\/[\w=?./&-]+)/

/** A text cut at its links */
export const stretchesOf = (text: string) =>
  text
    .split(LINK)
    .map((part, place) => ({ part, isLink: place % 2 === 1 }))
    .filter(({ part }) => part)

/** What a long press copies: the last link, or all of a text that has none */
export const copiedPartOf = (text: string) => stretchesOf(text).findLast(({ isLink }) => isLink)?.part ?? text
