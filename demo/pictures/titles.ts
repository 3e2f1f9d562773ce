const words = new Intl.Segmenter('zh', { granularity: 'word' })

/** Two lines for a long title, cut between words and as near to the middle as can be. */
export function splitTitle(title: string, longest: number): string[] {
  if (title.length <= longest) return [title]
  const fromMiddle = (at: number) => Math.abs(at - title.length / 2)
  const starts = [...words.segment(title)].map((word) => word.index)
  const cut = starts.reduce((best, at) => (fromMiddle(at) <= fromMiddle(best) ? at : best))
  return cut ? [title.slice(0, cut), title.slice(cut)] : [title]
}
