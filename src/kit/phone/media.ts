import { fileSource, readFile, temporaryPath } from '../io/files'
import { withTimeLimit } from '../io/timeLimit'
import { ask } from '../overlays'

const LARGE_FILE = 1024 * 1024
const LARGE_SIDE = 3000

interface FileChoice {
  /** Such as "image/*" */
  accept: string
  multiple?: boolean
  camera?: boolean
}

/** Lets the person choose files; none when they cancel. */
export async function chooseFiles({ accept, multiple = false, camera = false }: FileChoice): Promise<File[]> {
  if (navigator.userActivation?.isActive === false && !(await askForTap())) return []
  const input = document.body.appendChild(document.createElement('input'))
  Object.assign(input, { type: 'file', accept, multiple, hidden: true })
  if (camera) input.setAttribute('capture', 'environment')
  await new Promise((resolve) => {
    input.onchange = resolve
    input.oncancel = resolve
    input.click()
  })
  input.remove()
  return [...(input.files ?? [])]
}

/** A browser opens its file dialog only soon after a tap. */
const askForTap = () => ask('从手机里选择文件', '选择')

interface ImageChoice {
  count?: number
  source?: 'album' | 'camera'
}

/** Temporary paths of the chosen pictures, large ones made smaller; none when the person cancels. */
export async function chooseImages({ count = 9, source = 'album' }: ImageChoice = {}): Promise<string[]> {
  const files = await chooseFiles({ accept: 'image/*', multiple: count > 1, camera: source === 'camera' })
  return Promise.all(files.slice(0, count).map(makeReady))
}

async function makeReady(file: File): Promise<string> {
  const path = temporaryPath(file, file.name)
  if (file.type === 'image/gif') return path
  try {
    const { width, height } = await imageInfo(path)
    if (Math.max(width, height) > LARGE_SIDE) return await compressImage(path, { width: smallerWidth(width, height) })
    return file.size < LARGE_FILE ? path : await compressImage(path)
  } catch {
    return path
  }
}

/** Leaves at most 5 million pixels, also of a long screenshot. */
const smallerWidth = (width: number, height: number) => Math.min(1920, Math.sqrt((5e6 * width) / height))

/** A JPEG copy of at most `width` pixels across; `quality` goes up to 1. */
async function compressImage(path: string, { quality = 0.85, width = Number.POSITIVE_INFINITY } = {}) {
  const picture = await createImageBitmap(await readFile(path))
  const scale = Math.min(1, width / picture.width)
  return savePicture(picture, picture.width * scale, picture.height * scale, quality)
}

/** A part of a picture in its pixels, as it is seen: a photo may be stored turned. */
export interface Square {
  left: number
  top: number
  side: number
}

/** A JPEG copy of a part, `size` pixels wide. */
export async function cropPicture(path: string, { left, top, side }: Square, size: number) {
  const picture = await createImageBitmap(await readFile(path))
  const options: ImageBitmapOptions = { resizeWidth: size, resizeHeight: size, resizeQuality: 'high' }
  return savePicture(await createImageBitmap(picture, left, top, side, side, options), size, size)
}

/** Draws a picture, a video's frame or a canvas into a temporary JPEG file. */
export async function savePicture(source: CanvasImageSource, width: number, height: number, quality = 0.85) {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width)
  canvas.height = Math.round(height)
  const pen = canvas.getContext('2d')!
  pen.fillStyle = 'white' // JPEG has no transparency
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.drawImage(source, 0, 0, canvas.width, canvas.height)
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  if (!file) throw new Error(`No picture of ${width} by ${height}`)
  return temporaryPath(file, 'picture.jpg')
}

/** The size of a picture in pixels. Fails when it can't be read. */
export async function imageInfo(path: string): Promise<{ width: number; height: number }> {
  const image = await loadPicture(path)
  return { width: image.naturalWidth, height: image.naturalHeight }
}

/** A canvas can be exported only when the pictures from other servers on it were loaded with `crossOrigin`. */
export async function loadPicture(path: string, crossOrigin: 'anonymous' | null = null): Promise<HTMLImageElement> {
  const image = new Image()
  image.crossOrigin = crossOrigin
  image.src = await fileSource(path)
  await withTimeLimit(image.decode())
  return image
}

/** A browser saves into the phone's downloads. */
export async function saveImageToAlbum(path: string): Promise<void> {
  const original = await readFile(path)
  const file = original.type.startsWith('image/svg') ? await toPhoto(original) : original
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  link.click()
}

/** No album or chat takes an SVG drawing. */
async function toPhoto(drawing: File): Promise<File> {
  const picture = await loadPicture(temporaryPath(drawing, drawing.name))
  return readFile(await savePicture(picture, picture.naturalWidth * 2, picture.naturalHeight * 2, 0.92))
}
