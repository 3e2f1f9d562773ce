import { checkRsp, command, sendRequest } from '@/core/server/client'

let lastChange = Promise.resolve()

/** Tells the server that the user has added a channel or taken it away. It takes a whole list, so changes wait in line. */
export function keepAdded(id: number, isAdded: boolean) {
  lastChange = lastChange.then(() => change(id, isAdded)).catch(() => {})
}

async function change(id: number, isAdded: boolean) {
  const { data } = await sendRequest<{ categories: number[] }>(command.getActiveCategories)
  if (!checkRsp(data)) return
  const { categories } = data.body
  if (categories.includes(id) === isAdded) return
  const changed = isAdded ? [...categories, id] : categories.toSpliced(categories.indexOf(id), 1)
  await sendRequest(command.activeSetCategories, { categories: changed })
}
