import { requestBody } from '@/core/client/requests'
import { randomNum } from '@/core/format/numbers'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { listOf, shaped, text } from '@/kit/check'
import { download, removeFile, saveFile } from '@/kit/io/files'
import { readStorage, removeStorage, writeStorage } from '@/kit/io/storage'
import { showAd } from '@/kit/overlays'
import { systemInfo } from '@/kit/phone/device'

const KEY = 'adList'
const isAdCache = shaped({ pic_list: listOf(text), url: text })
const CLIENTS = { android: 1, ios: 2, web: -1 }
/** Ratios of height to width */
const SCREEN_SHAPES = [16 / 9, 2, 19.5 / 9]

/** The index of the screen shape that comes closest to this phone. */
export function getDpiType() {
  const { screenWidth, screenHeight } = systemInfo()
  const distances = SCREEN_SHAPES.map((shape) => Math.abs(screenHeight / screenWidth - shape))
  return distances.indexOf(Math.min(...distances))
}

/** Shows a signed-in user one of the ads that the last run saved, and saves new ones for the next run. */
export function startCacheAd(dpiType: number, isUserLogin: boolean) {
  const { pic_list = [], url = '' } = readStorage(KEY, isAdCache) ?? {}
  const src = pic_list[randomNum(0, pic_list.length - 1)]
  if (src && isUserLogin) showAd({ src, url }).catch(console.warn)
  void setAdCache(dpiType, pic_list)
}

async function setAdCache(dpiType: number, oldFiles: string[]) {
  const client = CLIENTS[systemInfo().platform]
  const body = await requestBody('bootAd', { client }, { canWait: true })
  if (!body?.pic_list) return
  const { pic_list: ads, url } = body
  if (ads.length === 0) {
    removeStorage(KEY)
    removeAddFile(oldFiles)
  }
  const saved: string[] = []
  for (const picture of ads.flatMap((shapes) => shapes[dpiType] ?? [])) {
    void loadLocalPath(picture.url).then((path) => {
      if (!path) return
      saved.push(path)
      writeStorage(KEY, { pic_list: saved, url })
      removeAddFile(oldFiles.splice(0)) // not before: without a new picture the next start still shows them
    })
  }
}

async function loadLocalPath(picture: string) {
  try {
    const { statusCode, path } = await download(getUpImageFullUrl(picture))
    return statusCode === 200 ? await saveFile(path) : ''
  } catch {
    return ''
  }
}

function removeAddFile(files: string[]) {
  for (const file of files) void removeFile(file).then(() => console.log('删除', file))
}
