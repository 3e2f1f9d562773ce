import { shallowReactive } from 'vue'

const gone = shallowReactive(new Set<string>())

/** Whether the user has deleted it in this run, or found it deleted. It is reactive, and usePagedList asks it. */
export const isGone = (id: string) => gone.has(id)

export const noteGone = (id: string) => void gone.add(id)
