/** The values of an enumeration: `ValueOf<typeof eShareType>`. */
export type ValueOf<Enumeration> = Enumeration[keyof Enumeration]

/** A two-way enumeration; a member that is missing its value, or given 0, takes the next number. */
export function newEnum<Name extends string>(members: Record<Name, number | undefined>) {
  const names = {} as Record<Name, number>
  const values: Record<number, Name> = {}
  let next = 0
  for (const name of Object.keys(members) as Name[]) {
    const value = members[name] || next
    names[name] = value
    values[value] = name
    next = value + 1
  }
  return { ...values, ...names }
}
