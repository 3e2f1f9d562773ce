// A saved file of the demo is read anew at the next request; what globalThis holds outlives that.
const run = globalThis as typeof globalThis & { demoStores?: Map<string, unknown> }
run.demoStores ??= new Map()
const stores = run.demoStores

/** Data that lives as long as the server runs, made by `seed` at its first use. */
export function kept<Data>(name: string, seed: () => Data): () => Data {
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
