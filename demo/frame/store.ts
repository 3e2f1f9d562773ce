export type Stores = Map<string, unknown>

let stores: Stores = new Map()
const names = new Set<string>()

/** Hands the demo its data from outside, so that it outlives a reload of the demo's code. */
export function keepIn(outer: Stores) {
  stores = outer
}

/** Data that the server keeps, made by `seed` at its first use. It goes into the snapshot, so it holds no functions. */
export function kept<Data>(name: string, seed: () => Data): () => Data {
  if (names.has(name)) throw new Error(`Two stores are named "${name}"`)
  names.add(name)
  return () => {
    if (!stores.has(name)) stores.set(name, seed())
    return stores.get(name) as Data
  }
}

/** Data of one user each, made by `seed` at the user's first use. Nothing stays of someone without a uid. */
export function keptByUser<Data>(name: string, seed: (uid: string) => Data): (uid: string) => Data {
  const all = kept(name, () => new Map<string, Data>())
  return (uid) => {
    const data = all().get(uid) ?? seed(uid)
    if (uid) all().set(uid, data)
    return data
  }
}

export const forgetEverything = () => stores.clear()
