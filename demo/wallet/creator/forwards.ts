import { number, text } from '../../../src/kit/check.ts'
import { on } from '../../frame/commands.ts'
import { kept } from '../../frame/store.ts'

/** How often each work was reported as shared or forwarded, by its id */
const forwards = kept('forwards', () => new Map<string, number>())

export const forwardsOf = (id: string) => forwards().get(id) ?? 0

for (const name of ['shareArticle', 'forwardArticle'] as const) {
  on(name, { auth: 1, takes: { id: text, type: number } }, ({ data: { id } }) => {
    forwards().set(id, forwardsOf(id) + 1)
  })
}
