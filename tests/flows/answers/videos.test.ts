/*
 * Takes real film files through picking, uploading, choosing a cover and publishing, then watches,
 * answers, edits and deletes a video as its author. The last test opens a video at a given floor
 * and one that is still being transcoded. chooseFilms and enterTitle carry the steps that the
 * tests share, and isPlaying asks the video element itself whether the film runs.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn } = await serveApp()

/**
 * The path is relative, so the tests have to be started from the directory that holds demo.
 */
const film = (name: string) => `demo/publishing/data/videos/${name}.webm`
const VIDEO = '/community/video/video-details'

/**
 * Takes the tap as a function because the wait for the file chooser must begin first; a tap
 * already under way could open it unheard.
 */
async function chooseFilms(page: Page, act: () => Promise<unknown>, ...names: string[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), act()])
  await chooser.setFiles(names.map(film))
  await shownPage(page).getByRole('radio', { name: names[0], checked: true }).waitFor()
}

async function enterTitle(page: Page, title: string) {
  await tap(shownPage(page), /视频标题/)
  await page.getByPlaceholder('起一个吸引人的名称').fill(title)
  await tap(page, '确定')
}

/**
 * Not being paused is not enough, as a film that is still loading can say so too; the time must
 * have moved on.
 */
const isPlaying = (page: Page) =>
  shownPage(page)
    .locator('video')
    .evaluate((video: HTMLVideoElement) => !video.paused && video.currentTime > 0)

test('a video is picked, changed, given a cover and published into its circle', async () => {
  const page = await open('/#/community/post/circle-detail?category=c103', await signedIn())
  const shown = shownPage(page)
  await chooseFilms(page, () => tap(shown, /发视频/), 'reading')
  await expect.poll(() => isPlaying(page)).toBe(true)
  await tap(shown, '下一步')

  await tap(shown, '更换视频')
  await chooseFilms(page, () => tap(shown, /添加视频/), 'fever')
  await tap(shown, '上传')
  await shown.getByRole('radio', { name: '第1张', checked: true }).waitFor()
  await shown.getByRole('radio', { name: '第4张' }).tap()
  await enterTitle(page, '太短了')
  await says(page, '起一个吸引人的名称')
  // The three characters before were not taken, so the title is entered anew from the form.
  await enterTitle(page, '发烧那晚，我们这样读书')
  await says(page, '更换视频')
  // The address of the cover is kept now, because the form is gone after publishing.
  const cover = await shown.getByRole('radio', { checked: true }).locator('img').getAttribute('src')
  await tap(shown, '发表')

  await page.waitForURL(/circle-detail\?category=c103/)
  await shown.getByText('发烧那晚，我们这样读书').waitFor()
  // Compares just the beginning of the address, without .jpg, so the circle may show the same
  // picture with a different ending.
  await shown.locator(`img[src^="${cover?.replace('.jpg', '')}"]`).waitFor()
})

test('its author watches a video, replies with another, edits it and deletes it', async () => {
  const page = await open('/', await signedIn())
  const shown = shownPage(page)
  await page.goto(`${origin}/#${VIDEO}?id=t1191`)
  await tap(shown, '回复楼主')
  await chooseFilms(page, () => tap(page.getByRole('dialog'), '视频'), 'fever')
  await tap(shown, '上传')
  await shown.getByRole('figure').waitFor()
  await tap(shown, '发表')
  await says(page, '9楼')

  await tap(shown.locator('header.bar'), '更多')
  await tap(page.getByRole('dialog'), /编辑/)
  await shown.getByRole('radio', { name: '第5张' }).waitFor()
  // Read after the frames have appeared, since count() does not wait. No frame is chosen, and
  // publishing goes through without one.
  expect(await shown.getByRole('radio', { checked: true }).count()).toBe(0)
  await enterTitle(page, '姐姐编的结尾更好听')
  await tap(shown, '发表')
  await shown.getByRole('heading', { name: '姐姐编的结尾更好听' }).waitFor()
  await expect.poll(() => isPlaying(page)).toBe(true)

  await tap(shown.locator('header.bar'), '更多')
  await tap(page.getByRole('dialog'), /删除/)
  await tap(page, '确认')
  await expect.poll(() => page.url()).not.toContain(VIDEO)
})

test('a notice leads to its floor, and a video in transcoding takes no replies', async () => {
  const page = await open(`/#${VIDEO}?id=t1192&floor=45`, await signedIn())
  await says(page, '45楼')
  expect(await page.locator('video').count()).toBe(0)

  await page.goto(`${origin}/#${VIDEO}?id=t1194`)
  await says(page, '视频转码中')
  await tap(shownPage(page), '回帖')
  // One text is the state of the video, the second the message that answers the tap.
  await expect.poll(() => page.getByText('视频转码中').count()).toBe(2)
  expect(await page.getByRole('dialog').count()).toBe(0)
})
