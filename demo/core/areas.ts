/*
 * Serves the tree of provinces and places, and keeps the area tags of each user. Both tag commands
 * work on the list that tags returns for the user's uid: one filters it by type, the other edits
 * it in place.
 */
import type { AreaTag } from '../../src/core/areas/commands.ts'
import { eAreaTagType } from '../../src/core/areas/enums.ts'
import { number, text } from '../../src/kit/check.ts'
import { isCast } from '../account/users.ts'
import { on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'
import { placesIn, provinces } from './regions.ts'

const PUDONG = '310115'

/**
 * Members of the cast start with one chosen district, other users with no tag.
 */
const tags = keptByUser('areaTags', (uid): AreaTag[] =>
  isCast(uid) ? [{ type: eAreaTagType.Selection, id: PUDONG }] : [],
)

const wholeCountry = { label: '全国', value: '100000', city_list: [] }

on('getAreaData', {}, () => ({
  province: [wholeCountry, ...provinces.map((province, index) => ({ ...province, city_list: placesIn(index) }))],
}))

on('getMyAreaTags', { takes: { type: number } }, ({ data, user }) => ({
  list: tags(user.uid).filter(({ type }) => data.type === eAreaTagType.All || type === data.type),
}))

/** The places of the children's files add up; a chosen or located place replaces the last one. */
on('setMyAreaTag', { takes: { type: number, id: text } }, ({ data, user }) => {
  const own = tags(user.uid)
  // For ChildFiles this is always -1, and the splice then starts at the end of the list, removes
  // nothing and appends.
  const last = own.findIndex(({ type }) => type === data.type && type !== eAreaTagType.ChildFiles)
  own.splice(last < 0 ? own.length : last, 1, data)
})
