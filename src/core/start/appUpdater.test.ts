/*
 * Plays the version server, the dialogs and the download, and checks what the updater does with
 * each answer. A case asks for the update information first and only then calls checkUpdate, which
 * works on what that request brought. Dialogs are never drawn: press calls the success callback
 * that the last showModal received.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { quitApp, restartApp } from '@/kit/app'
import { download } from '@/kit/io/files'
import { request } from '@/kit/io/http'
import { type ModalOptions, showModal } from '@/kit/overlays'
import { installPackage, openUrl, systemInfo } from '@/kit/phone/device'
import { checkUpdate, requestUpdateInfo } from './appUpdater'
import { isAuthentic } from './resourcePackage'

vi.mock('./resourcePackage')
vi.mock('@/kit/app')
// Spying keeps the real functions, which lets a test take the real systemInfo and change its
// platform alone.
vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/io/files')
vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const INSTALLED = 53
const info = {
  is_there_new_version: 0,
  is_force_update: 0,
  update_url: 'https://store',
  resource_latest_version: 54,
  resource_update_url: 'https://package',
}

const answers = (statusCode: number, data: unknown) =>
  vi.mocked(request).mockResolvedValue({ statusCode, header: {}, data })

/** Presses a button of the dialog that shows. */
function press(button: 'confirm' | 'cancel') {
  const { success } = vi.mocked(showModal).mock.lastCall![0] as ModalOptions
  success?.({ confirm: button === 'confirm', cancel: button === 'cancel' })
}

/**
 * The defaults offer resource version 54 over the installed 53 and no new app version, so each
 * test names only what differs.
 */
async function update(changes: Partial<typeof info>) {
  answers(200, { body: { ...info, ...changes } })
  expect(await requestUpdateInfo()).toBe(true)
  checkUpdate(INSTALLED)
  await settle()
}

/**
 * Moves the clock by nothing, but lets due timers and waiting promises run, so the download and
 * what follows it can finish.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

beforeEach(() => {
  vi.useFakeTimers()
  // Clearing drops the recorded calls but keeps return values set by an earlier test, so the
  // successful answers are set again below.
  vi.clearAllMocks()
  vi.mocked(openUrl).mockReturnValue()
  vi.mocked(installPackage).mockResolvedValue()
  vi.mocked(download).mockResolvedValue({ statusCode: 200, path: 'file' })
  vi.mocked(isAuthentic).mockResolvedValue(true)
})

it.each([
  ['no answer', () => vi.mocked(request).mockRejectedValue(new Error('offline'))],
  ['an error', () => answers(500, 'Down')],
])('ends the app after %s of the version server', async (_, fail) => {
  fail()
  expect(await requestUpdateInfo()).toBe(false)
  expect(showModal).toHaveBeenCalledWith(
    expect.objectContaining({ content: '获取更新失败，请检查网络', showCancel: false }),
  )
  // The app may end only after the user has confirmed the message, not as soon as the request
  // fails.
  expect(quitApp).not.toHaveBeenCalled()
  press('confirm')
  expect(quitApp).toHaveBeenCalledOnce()
})

it('offers a new version, and goes on to the resources when the user declines', async () => {
  await update({ is_there_new_version: 1 })
  expect(download).not.toHaveBeenCalled()
  press('cancel')
  await settle()
  expect(restartApp).toHaveBeenCalledOnce()
  // Answers the same recorded dialog a second time, so one run covers both buttons.
  press('confirm')
  expect(openUrl).toHaveBeenCalledWith('https://store')
  expect(quitApp).toHaveBeenCalledOnce()
})

it.each([
  ['android', 1],
  ['ios', 2],
] as const)('forces a new version on %s', async (platform, dialogs) => {
  vi.mocked(systemInfo).mockReturnValue({ ...systemInfo(), platform })
  await update({ is_there_new_version: 1, is_force_update: 1 })
  expect(showModal).toHaveBeenCalledWith(expect.objectContaining({ showCancel: false }))
  press('confirm')
  // The confirmed dialog comes up again on iOS, which makes two, while Android stays at one.
  expect(showModal).toHaveBeenCalledTimes(dialogs)
})

it.each([
  ['a newer, authentic package', {}, true],
  ['the same version', { resource_latest_version: INSTALLED }, false],
])('with %s, installs: %s', async (_, changes, isInstalled) => {
  await update(changes)
  expect(installPackage).toHaveBeenCalledTimes(Number(isInstalled))
  expect(restartApp).toHaveBeenCalledTimes(Number(isInstalled))
})

it('installs no package that is missing or not signed', async () => {
  // Each half breaks one condition alone: first the signature with a good download, then the
  // download with a 404 and a good signature. So neither check can hide the absence of the other.
  vi.mocked(isAuthentic).mockResolvedValue(false)
  await update({})
  vi.mocked(isAuthentic).mockResolvedValue(true)
  vi.mocked(download).mockResolvedValue({ statusCode: 404, path: 'file' })
  await update({})
  expect(installPackage).not.toHaveBeenCalled()
})
