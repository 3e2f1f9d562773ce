/*
 * Checks that what a user has typed into a form survives a reload of the tab, and comes back for
 * her alone. A reload is played by hiding the page, which writes the forms to sessionStorage, and
 * then opening the form with new modules, which read them again.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, reactive, ref } from 'vue'

// Kept forms whose page is no longer on the stack are dropped at the next save, so page 7 has to
// be on it.
vi.mock('@/kit/pages/stack', async (original) => ({ ...(await original<object>()), currentStack: () => [{ id: 7 }] }))

const blank = () => ({ text: '', price: 100, pictures: [] as string[], place: { city: '北京' } })

/** A new run of the app, in which the page 7 loads such a form. */
async function openForm(user: string, name = 'form', token = 'token-2') {
  // Empties the module state as a reload would; sessionStorage stays.
  vi.resetModules()
  const { userInfo } = await import('@/core/session/userInfo')
  const { pageKey } = await import('@/kit/pages/hooks')
  const { keepTyped } = await import('./keepTyped')
  userInfo.commit('onLogin', { uid: user, token })
  const form = reactive(blank())
  const beginAnew = vi.fn()
  const isLoaded = ref(false)
  let isChanged!: () => boolean
  const setup = () => {
    isChanged = keepTyped(name, () => (isLoaded.value ? form : undefined))
    return () => null
  }
  createApp({ setup })
    .provide(pageKey, { id: 7, beginAnew } as never)
    .mount(document.createElement('div'))
  // The form exists for keepTyped from here on. Its watcher runs synchronously, so kept fields are
  // filled in before the next line.
  isLoaded.value = true
  const signIn = (uid: string, token: string) => userInfo.commit('onLogin', { uid, token })
  return { form, isChanged, signIn, beginAnew }
}

const hidePage = () => document.dispatchEvent(new Event('visibilitychange'))

beforeEach(() => {
  sessionStorage.clear()
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
})

it('brings back what the user has changed, and leaves the rest as it is by now', async () => {
  const before = await openForm('1')
  expect(before.isChanged()).toBe(false)
  Object.assign(before.form, { text: '写了一半', pictures: ['a.png'] })
  // Changes are found per top-level field, so the whole of `place` is kept. `price` is unchanged
  // and isn't.
  before.form.place.city = '上海'
  hidePage()

  const { form, isChanged } = await openForm('1')
  expect(form).toEqual({ text: '写了一半', price: 100, pictures: ['a.png'], place: { city: '上海' } })
  expect(isChanged()).toBe(true)
})

it('keeps it over a reload that comes before the form has loaded, and those after that', async () => {
  const kept = { page: 7, user: '1', name: 'form', fields: { text: '写了一半' } }
  // The later entry has no fields, as when the tab is reloaded before the form has loaded. Both
  // are merged in order, so it takes nothing away.
  sessionStorage.setItem('forms', JSON.stringify([kept, { ...kept, fields: {} }]))
  await openForm('1')
  hidePage()
  expect((await openForm('1')).form.text).toBe('写了一半')
})

it('keeps it for a user who loses her session, until she has signed in again', async () => {
  const before = await openForm('1')
  before.form.text = '写了一半'
  // A visitor doesn't become the owner of the form, so it is still saved under user 1.
  before.signIn('9', 'a visitor')
  hidePage()

  const { form, signIn } = await openForm('9', 'form', 'a visitor')
  expect(form.text).toBe('')
  signIn('1', 'token-2')
  expect(form.text).toBe('写了一半')
})

it('has the page begin anew for whoever signs in after her', async () => {
  const { signIn, beginAnew } = await openForm('1')
  signIn('9', 'a visitor')
  signIn('1', 'token-2')
  expect(beginAnew).not.toHaveBeenCalled()
  // The owner is still user 1 after the visitor, so a second user makes the page begin anew.
  signIn('2', 'token-2')
  expect(beginAnew).toHaveBeenCalled()
})

it.each([
  ['another user', () => openForm('2')],
  ['another form', () => openForm('1', 'other')],
])('shows nothing of it to %s', async (_, open) => {
  const { form } = await openForm('1')
  form.text = '写了一半'
  hidePage()
  expect((await open()).form).toEqual(blank())
})

it('drops what an older version has kept in another shape', async () => {
  // Each field is judged apart: a list for a text, a text for a list and a place without its city
  // are dropped, and only the price fits.
  const fields = { text: ['写了一半'], pictures: 'a.png', place: {}, price: 5 }
  sessionStorage.setItem('forms', JSON.stringify([{ page: 7, user: '1', name: 'form', fields }]))
  expect((await openForm('1')).form).toEqual({ ...blank(), price: 5 })
})
