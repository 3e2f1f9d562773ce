/**
 * The numbers that the `type` of an area tag takes.
 */
export const eAreaTagType = { All: 0, Selection: 1, Auto: 2, ChildFiles: 3 } as const
