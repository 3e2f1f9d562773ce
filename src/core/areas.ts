/*
 * Loads the province, city and district tables once and indexes them by code and by full name,
 * then keeps the area tags of the signed-in user on top of that index. The tag functions that talk
 * to the server wait for both the index and a first fetch of the tags. A login swaps the tag lists
 * for empty ones, and replies still on their way write to the old lists, which nobody reads any
 * more.
 */
import { checkRsp, command, sendRequest } from '@/core/client'
import { eEventType, registerEvent } from '@/core/customEvent'
import { getSCityList } from '@/core/dataMgr'
import { MgrDFAPattern } from '@/core/keywordTrie'
import { eAreaTagType, type ValueOf } from '@/core/util/enums'

/** A province, a city or a district. */
export interface AreaItem {
  /** The area code, filled up to six digits */
  id: string
  /** The area code as the server knows it */
  dataId: string
  name: string
  /** From the province down, joined by "-" */
  fullName: string
}

interface AreaEntry {
  label: string
  value: string
}

/**
 * A city entry with this label is no city of its own but stands for the municipality above it.
 */
const DIRECT_CITY = '市辖区'

/**
 * The three tables match by position: cities[i] lies in provinces[i], districts[i][j] in
 * cities[i][j].
 */
let provinces: AreaEntry[] = []
let cities: AreaEntry[][] = []
let districts: AreaEntry[][][] = []

const byId = new Map<string, AreaItem>()
const byDataId = new Map<string, AreaItem>()
const byFullName = new Map<string, AreaItem>()
const search = new MgrDFAPattern<AreaItem>()

/**
 * Keeps the promise rather than a flag, so callers that come during the build wait for the same
 * one.
 */
let built: Promise<void> | undefined

export function init(): Promise<void> {
  built ??= build()
  return built
}

async function build() {
  provinces = await getSCityList<AreaEntry[]>('province', true)
  cities = await getSCityList<AreaEntry[][]>('city', true)
  districts = await getSCityList<AreaEntry[][][]>('area', true)

  provinces.forEach((province, i) => {
    addArea(province, province.label)
    cities[i]?.forEach((city, j) => {
      // For 北京市 with the entry 市辖区, the city is left out and the district becomes "北京市-海淀区". The
      // code of the left-out entry is therefore unknown to the lookups.
      const isDirect = city.label === DIRECT_CITY
      const cityName = isDirect ? province.label : `${province.label}-${city.label}`
      if (!isDirect) addArea(city, cityName)
      for (const district of districts[i]?.[j] ?? []) addArea(district, `${cityName}-${district.label}`)
    })
  })
  search.InitByMap(byFullName)
}

function addArea({ label, value }: AreaEntry, fullName: string) {
  // "11" becomes "110000" and "1301" becomes "130100"; a district code has its six digits already.
  const area = { id: value.padEnd(6, '0'), dataId: value, name: label, fullName }
  byId.set(area.id, area)
  byDataId.set(area.dataId, area)
  byFullName.set(area.fullName, area)
}

/** The areas whose full name contains the text; none before init has ended. */
export const getAllContainingArea = (text: string) => search.GetAllContainingFields(text)

export const getAreaById = (id: string) => byId.get(id)
export const getAreaByDataId = (dataId: string) => byDataId.get(dataId)
/**
 * Map order is insertion order, so each province is followed by its cities, and each city by its
 * districts.
 */
export const getAllAreaList = () => [...byFullName.values()]

/**
 * A deep copy, so that callers can change it without harming the table; empty until init has
 * loaded it.
 */
export const getProvinceKeyList = () => structuredClone(provinces)
export const getCityKeyList = () => structuredClone(cities)
export const getAreaKeyList = () => structuredClone(districts)

// The signed-in user's area tags

type AreaTagType = ValueOf<typeof eAreaTagType>

const { All, Selection, Auto, ChildFiles } = eAreaTagType

/**
 * A function, because every reset needs new arrays that no earlier holder can still write to.
 */
const noTags = () => ({ [Selection]: [] as string[], [Auto]: [] as string[], [ChildFiles]: [] as string[] })

let tags = noTags()
let fetched: Promise<void> | undefined

registerEvent(eEventType.LOGIN_SUCCESS, () => {
  tags = noTags()
  fetched = undefined
})

/**
 * A chosen or located area replaces the former one, while children's areas add up. Other types are
 * ignored.
 */
function addTag(lists: typeof tags, type: number, code: string) {
  if (type === Selection || type === Auto) lists[type] = [code]
  if (type === ChildFiles) lists[type].push(code)
}

async function fetchTags() {
  // Taken before the request: if a login replaces tags meanwhile, the reply fills the discarded
  // object.
  const lists = tags
  const reply = await sendRequest<{ list: { type: number; id: string }[] }>(command.getMyAreaTags, { type: All }).catch(
    () => null,
  )
  if (!reply || !checkRsp(reply.data)) return
  // Emptied only once a good reply is there, so a failure keeps the old tags. The object itself
  // stays the same, since tags still points to it.
  Object.assign(lists, noTags())
  for (const { type, id } of reply.data.body.list) addTag(lists, type, id)
}

async function initTags(refresh = false) {
  await init()
  if (refresh || !fetched) fetched = fetchTags()
  await fetched
}

/** True when the server has stored the tag. */
export async function setMyAreaTagList(type: AreaTagType, code: string): Promise<true | undefined> {
  // Waits for the first fetch, whose reply would otherwise overwrite the tag added here.
  await initTags()
  if (!byDataId.has(code)) return undefined
  // Held across the request for the same reason as in fetchTags: a tag of the former user must not
  // reach the next one.
  const lists = tags
  const reply = await sendRequest(command.setMyAreaTag, { type, id: code }).catch(() => null)
  if (!reply || !checkRsp(reply.data)) return undefined
  addTag(lists, type, code)
  return true
}

export function getMyAreaTagList(type: AreaTagType): string[] {
  // All joins the three lists without duplicates, chosen first; both branches return copies.
  return type === All ? [...new Set([...tags[Selection], ...tags[Auto], ...tags[ChildFiles]])] : [...tags[type]]
}

/** The area that the user chose, else the one that was located; null when there is neither. */
export async function getMyCurLocation(refresh = true): Promise<AreaItem | null> {
  await initTags(refresh)
  const code = tags[Selection][0] ?? tags[Auto][0] ?? ''
  return byDataId.get(code) ?? null
}

/** Whether the name is part of the current location or of a child's area. */
export async function isExistenceNameInMyLocation(name: string): Promise<boolean> {
  const location = await getMyCurLocation(false)
  // A code without a known area gives undefined here, which counts as no match below.
  const childAreas = tags[ChildFiles].map((code) => byDataId.get(code))
  return [location, ...childAreas].some((area) => area?.fullName.includes(name))
}
