import { placeAt } from '@/core/areas/placeAt'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { HOUSING, housingBySchool } from '../../districts/directions'
import { ElementKind, type SchoolElement } from '../../records'

const KINDS_WITH_CONTENT: number[] = Object.values(ElementKind).filter((kind) => kind !== ElementKind.location)

export const placeOf = ({ content }: SchoolElement) => placeAt(content.center, content.content)

export const isDrawn = (element: SchoolElement) =>
  Boolean(element.content && (KINDS_WITH_CONTENT.includes(element.type) || placeOf(element)))

/** Whether a brief counts as three lines at most, at 12 px a character. */
export const fitsThreeLines = (brief: string, width: number) => brief.length <= 3 * Math.floor(width / 12)

/** Opens the housing estates of a school. */
export function getSchoolHouse(school?: { id?: number }) {
  if (!school?.id) return toast({ title: '该学校未找到' })
  void push(`${HOUSING}_result`, { searchId: school.id, type: housingBySchool.type })
}
