import { requestBody, submit } from '@/core/client/requests'

let lastChange = Promise.resolve()

/** Tells the server that the user has added a channel or taken it away. It takes a whole list, so changes wait in line. */
export function keepAdded(id: number, isAdded: boolean) {
  lastChange = lastChange.then(() => change(id, isAdded)).catch(console.error)
}

async function change(id: number, isAdded: boolean) {
  const categories = (await requestBody('getActiveCategories', {}))?.categories
  if (!categories || categories.includes(id) === isAdded) return
  const changed = isAdded ? [...categories, id] : categories.toSpliced(categories.indexOf(id), 1)
  await submit('activeSetCategories', { categories: changed })
}
