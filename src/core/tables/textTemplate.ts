export type TextArgument = string | number | boolean | null | undefined

const placeholder = (number: number) => `{${number}}`

/** Puts each value in place of the first placeholder with its number; values count from firstNumber. */
export function fillTemplate(
  template: string,
  values: readonly TextArgument[],
  firstNumber = 1,
  marks: readonly string[] = ['', ''],
): string {
  return values.reduce<string>((text, value, index) => {
    if (value === undefined || value === null) return text
    return text.replace(placeholder(firstNumber + index), () => marks.join(String(value)))
  }, template)
}

export interface TextSegment {
  text: string
  is_arg: boolean
}

/** Cuts a text at its placeholders and puts the values in their place, wherever they occur. */
export function splitTemplate(template: string, values: readonly TextArgument[]): TextSegment[] {
  const valueByPlaceholder = new Map(values.map((value, index) => [placeholder(index + 1), value]))
  return template.split(/(\{\d+\})/).map((part) => {
    const value = valueByPlaceholder.get(part)
    return value === undefined || value === null ? { text: part, is_arg: false } : { text: String(value), is_arg: true }
  })
}
