import { placeAt } from '@/core/areas/placeAt'
import { parseDataFromUrlArg } from '@/core/format/text'
import { spliceDomainUrl } from '@/core/server/config'
import { type Checked, number, onOff, shaped, text } from '@/kit/check'
import { systemInfo } from '@/kit/phone/device'
import { imageInfo } from '@/kit/phone/media'

const FIELDS = {
  Id: number,
  Name: text,
  Introduce: text,
  Pictures: text,
  Time: text,
  Get1: text,
  Get2: text,
  Get3: text,
  Coordinate: text,
  state: onOff,
  areaId: number,
  areaName: text,
}

/** What a folder hands to the page of one of its documents */
export type DocumentDetail = Checked<typeof FIELDS>

export function readDocument(packed?: string): DocumentDetail | undefined {
  const file = parseDataFromUrlArg(packed)
  return shaped(FIELDS)(file) ? file : undefined
}

export const officeOf = ({ Get2, Coordinate }: DocumentDetail) =>
  Get2 ? placeAt(Coordinate.split(',').map(Number.parseFloat), Get2) : undefined

/** Its longer side is as long as the picture is wide, but at most `room`. */
export function fitPicture({ width, height }: { width: number; height: number }, room: number) {
  const scale = Math.min(width, room) / Math.max(width, height)
  return { width: `${width * scale}px`, height: `${height * scale}px` }
}

/** The names come from an address, so none may lead out of the folder. A picture that can't be read is left out. */
export async function picturesOf({ Pictures }: DocumentDetail) {
  const folder = `${await spliceDomainUrl('downloadBaseUrl')}image/schoolroll/`
  const { windowWidth, windowHeight } = systemInfo()
  const room = Math.floor(0.75 * Math.min(windowWidth, windowHeight))
  const names = Pictures.split(',').map((name) => name.trim())

  const pictures = names
    .filter((name) => name && name !== '0')
    .map(async (name) => {
      const url = folder + encodeURIComponent(name)
      const size = await imageInfo(url).catch(() => undefined)
      return size ? [{ url, size: fitPicture(size, room) }] : []
    })
  return (await Promise.all(pictures)).flat()
}
