/*
 * Launches the app with a faked version check and watches two things: that commands waiting for
 * the user are released however the start ends, and that the configuration is requested early.
 * Modules are loaded anew in each case, because the release happens once per load.
 */
import { expect, it, vi } from 'vitest'
import { writeStorage } from '@/kit/io/storage'
import { settings } from '@/settings'
import { fakeServer } from '@/testing/fakeServer'

vi.mock('@/kit/app')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
vi.mock('./update/appUpdater')

it.each([
  ['finds no version server', async () => false],
  ['breaks off with an error', () => Promise.reject(new Error('defect'))],
])('a start that %s lets the waiting commands go, for the stored user', async (_, versionCheck) => {
  fakeServer()
  vi.resetModules()
  writeStorage('userInfo', { currUsr: 'a', users: [{ uid: 'a', token: 'token-2' }] })
  const { userInfo, userRestored } = await import('@/core/session/userInfo')
  const { requestUpdateInfo } = await import('./update/appUpdater')
  const { onAppLaunch } = await import('./ksAppLoader')
  vi.mocked(requestUpdateInfo).mockImplementation(versionCheck)

  // Reads the token at the moment of release, so a release before the stored user is back would
  // show.
  const tokenAtRelease = userRestored.then(() => userInfo.getToken)
  // The second case rejects, since onAppLaunch passes the error on after its cleanup.
  await Promise.allSettled([onAppLaunch()])
  // The plain string wins the race unless the token has already been delivered.
  expect(await Promise.race([tokenAtRelease, 'still waiting'])).toBe('token-2')
})

it('asks for the configuration while the version server has yet to answer', async () => {
  const configure = vi.fn(() => ({ url_api: 'http://api' }))
  fakeServer({}, { [settings.configUrl]: configure })
  vi.resetModules()
  const { requestUpdateInfo } = await import('./update/appUpdater')
  const { onAppLaunch } = await import('./ksAppLoader')
  vi.mocked(requestUpdateInfo).mockReturnValue(new Promise(() => {}))
  void onAppLaunch()
  await vi.waitFor(() => expect(configure).toHaveBeenCalledOnce())
})
