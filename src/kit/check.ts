/** Tells whether a value from outside, such as a stored one, has a type. */
export type Check<Type> = (value: unknown) => value is Type

export const text = (value: unknown) => typeof value === 'string'
export const number = (value: unknown) => typeof value === 'number'
export const boolean = (value: unknown) => typeof value === 'boolean'
export const textOrNumber = (value: unknown) => text(value) || number(value)
export const record = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const oneOf =
  <const Value>(...values: Value[]) =>
  (value: unknown): value is Value =>
    values.some((one) => one === value)

export const onOff = oneOf(0, 1)

export const optional =
  <Type>(check: Check<Type>) =>
  (value: unknown): value is Type | undefined =>
    value === undefined || check(value)

export const listOf =
  <Type>(check: Check<Type>) =>
  (value: unknown): value is Type[] =>
    Array.isArray(value) && value.every((entry) => check(entry))

export type Fields = Record<string, Check<unknown>>
export type Checked<Shape extends Fields> = {
  [Name in keyof Shape]: Shape[Name] extends Check<infer Type> ? Type : never
}

/** The first field whose value has a wrong type, if there is one. */
export const wrongField = (data: Record<string, unknown>, fields: Fields) =>
  Object.keys(fields).find((name) => !fields[name]!(data[name]))

/** A record with these fields; it may have others. */
export const shaped =
  <Shape extends Fields>(fields: Shape) =>
  (value: unknown): value is Checked<Shape> =>
    record(value) && !wrongField(value, fields)
