import { onScopeDispose, watch } from 'vue'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { knownUid, userInfo } from '@/core/session/userInfo'
import { keepOverReload } from '@/kit/browser/reload'
import { boolean, listOf, number, record, shaped, text, textOrNumber } from '@/kit/check'
import { stack, usePage } from '@/kit/pages'

interface KeptForm {
  /** The id of its page */
  page: number
  user: string
  name: string
  fields: Record<string, unknown>
}

interface Options {
  /** To send the form signs the user in whom it names, and it goes on for her. */
  signsIn?: boolean
}

const isKeptForm = shaped({ page: number, user: text, name: text, fields: record })

/** What the open forms hold by now */
const openForms = new Set<() => KeptForm>()
/** What forms held before the reload. A page below the top one takes its own when the user goes back to it. */
let waiting = readKept()

function readKept() {
  const kept = keepOverReload('forms', () => {
    const isOpen = stack().map(({ id }) => id)
    return [...waiting.filter(({ page }) => isOpen.includes(page)), ...[...openForms].map((read) => read())]
  })
  return listOf(isKeptForm)(kept) ? kept : []
}

const signedInUser = () => (checkUserAuth(USER_AUTH.REGISTED) ? userInfo.getUid : undefined)

/**
 * Keeps what the user has changed in a form, under a name that is its own on the page: after a reload of the browser's
 * tab it is there again, for her alone. A function names a form that is loaded first. Passwords, codes and the numbers
 * of papers have no place in it. Answers whether she has changed anything.
 */
export function keepTyped<Form extends object>(
  name: string,
  form: Form | (() => Form | undefined),
  { signsIn = false }: Options = {},
): () => boolean {
  const page = usePage()
  const { id } = page
  const current = typeof form === 'function' ? form : () => form
  /** The fields before the user came to them, in JSON */
  let untouched: Partial<Record<string, string>> = {}

  const changedFields = () =>
    Object.fromEntries(
      Object.entries(current() ?? {}).filter(([field, value]) => JSON.stringify(value) !== untouched[field]),
    )

  function begin(fresh: Form | undefined) {
    untouched = Object.fromEntries(Object.entries(fresh ?? {}).map(([field, value]) => [field, JSON.stringify(value)]))
    fillIn()
  }

  function fillIn() {
    const fresh = current()
    if (fresh) Object.assign(fresh, takeKept(id, name, fresh))
  }

  /**
   * What she has typed stays hers while a visitor stands in for her, and is there again when she has signed in. For
   * another user the whole page begins anew: it may hold more of hers than is kept.
   */
  let owner: string | undefined
  function followUser(user: string | undefined) {
    if (!user) return
    if (owner && owner !== user && !signsIn) {
      waiting.push(read())
      return page.beginAnew()
    }
    owner = user
    fillIn()
  }

  const read = () => ({ page: id, user: owner ?? knownUid(), name, fields: changedFields() })
  openForms.add(read)
  onScopeDispose(() => openForms.delete(read))
  watch(current, begin, { immediate: true, flush: 'sync' })
  watch(signedInUser, followUser, { immediate: true, flush: 'sync' })
  return () => Object.keys(changedFields()).length > 0
}

function takeKept(page: number, name: string, fresh: object) {
  const isIts = (form: KeptForm) => form.page === page && form.name === name && form.user === knownUid()
  // There are two when the page was reloaded once more before the form had loaded, the later one without changes.
  const kept: object = Object.assign({}, ...waiting.filter(isIts).map(({ fields }) => fields))
  waiting = waiting.filter((form) => !isIts(form))
  const fits = ([field, value]: [string, unknown]) => hasShapeOf(value, Reflect.get(fresh, field))
  return Object.fromEntries(Object.entries(kept).filter(fits))
}

/** An older version of the app may have kept another kind of value. */
function hasShapeOf(kept: unknown, fresh: unknown): boolean {
  if (fresh === undefined || fresh === null) return true
  if (Array.isArray(fresh))
    return Array.isArray(kept) && (!fresh.length || kept.every((one) => hasShapeOf(one, fresh[0])))
  if (!record(fresh)) return textOrNumber(kept) || boolean(kept)
  return record(kept) && Object.entries(fresh).every(([field, value]) => hasShapeOf(kept[field], value))
}
