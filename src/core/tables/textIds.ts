/** The ids of the texts table that the app asks for, by owner. Each adds its own in its keys.ts. */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the texts fill it
export interface TextIds {}

export type TextId = TextIds[keyof TextIds]

/** The rows that the texts table must have for an owner. */
export type TextsOf<Owner extends keyof TextIds> = Record<TextIds[Owner], string>
