import type { NativeReply } from '../host'
import { fileSource, readFile, temporaryPath } from '../io/files'
import { withTimeLimit } from '../io/timeLimit'
import { chooseFiles, savePicture } from '../phone/media'
import { reportNativeEvent } from '../phone/nativeEvents'

interface Limits {
  /** Seconds */
  minSec: number
  maxSec: number
  /** Megabytes */
  maxSize: number
}

interface LocalVideo {
  id: string
  data: string
  displayName: string
  title: string
  /** Milliseconds */
  duration: number
  /** Bytes */
  size: number
  thumbnailData?: string
}

const MEGABYTE = 1024 * 1024

/** A phone knows all its videos; a browser only those that the person has chosen since the app started. */
const album: LocalVideo[] = []

/** Puts the chosen videos at the head of the album, and answers how many files that were. */
export async function addVideos() {
  const files = await chooseFiles({ accept: 'video/*', multiple: true })
  const described = await Promise.allSettled(files.map(describe))
  album.unshift(...described.flatMap((video) => (video.status === 'fulfilled' ? video.value : [])))
  return files.length
}

async function describe(file: File): Promise<LocalVideo> {
  const data = temporaryPath(file, file.name)
  const { duration } = await openVideo(data)
  const title = file.name.replace(/\.\w+$/, '')
  return { id: data, data, displayName: file.name, title, duration: Math.round(duration * 1000), size: file.size }
}

/** The thumbnails that are still missing follow one by one. */
export async function getVideoList({ minSec, maxSec, maxSize }: Limits, reply: NativeReply) {
  const videos = album.filter(
    ({ duration, size }) => duration >= minSec * 1000 && duration <= maxSec * 1000 && size <= maxSize * MEGABYTE,
  )
  reply(JSON.stringify(videos))
  for (const video of videos.filter(({ thumbnailData }) => !thumbnailData)) {
    const [thumbnail] = await frames(video.data, 1).catch(() => [])
    video.thumbnailData = thumbnail
    if (thumbnail) reportNativeEvent('get_video_list_cover', JSON.stringify(video))
  }
}

export async function getVideoCovers(
  { viedoPath, frames: count }: { viedoPath: string; frames: number },
  reply: NativeReply,
) {
  reply(JSON.stringify(await frames(viedoPath, count).catch(() => [])))
}

/** Still pictures from all over a video. */
async function frames(path: string, count: number): Promise<string[]> {
  const video = await openVideo(path)
  const pictures: string[] = []
  for (let i = 0; i < count; i++) {
    video.currentTime = (video.duration * (i + 0.5)) / count
    await happened(video, 'seeked')
    pictures.push(await savePicture(video, video.videoWidth, video.videoHeight))
  }
  return pictures
}

async function openVideo(path: string): Promise<HTMLVideoElement> {
  const video = document.createElement('video')
  Object.assign(video, { src: await fileSource(path), preload: 'auto', muted: true, crossOrigin: 'anonymous' })
  await happened(video, 'loadeddata')
  return video
}

const happened = (video: HTMLVideoElement, event: string) =>
  withTimeLimit(
    new Promise((resolve, reject) => {
      video.addEventListener(event, resolve, { once: true })
      video.addEventListener('error', reject, { once: true })
    }),
  )

interface VideoUpload {
  uploadAuth: string
  uploadAddress: string
  filePath: string
}

let running: XMLHttpRequest | undefined

/** Sends the file to the address of its credentials and reports how it goes. It takes the place of a running upload. */
export async function uploadVideo({ uploadAuth, uploadAddress, filePath }: VideoUpload) {
  stopUpload()
  const upload = new XMLHttpRequest()
  running = upload
  const report = (event: object) => reportNativeEvent('set_up_video_listener', JSON.stringify(event))
  const file = await readFile(filePath).catch(() => null)
  if (running !== upload) return
  if (!file) return report({ event: 'fail' })
  upload.upload.onprogress = ({ loaded, total }) => report({ event: 'progress', upSize: loaded, totalSize: total })
  upload.onload = () => report({ event: upload.status === 200 ? 'success' : 'fail' })
  upload.onerror = () => report({ event: 'fail' })
  upload.open('POST', uploadAddress)
  upload.setRequestHeader('Authorization', uploadAuth)
  upload.send(file)
}

export function stopUpload() {
  running?.abort()
  running = undefined
}
