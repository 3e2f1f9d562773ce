import { listOf, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'

const SHARE_PARAMS = [
  { id: 'share_title', value: '{1}邀请您成为Velmora分销员' },
  { id: 'share_content', value: '自己买，拿返现；分享好物，赚佣金。' },
  { id: 'share_pic', value: '' },
]

on('shopGetParam', { takes: { id_list: listOf(text) } }, ({ data }) => ({
  list: SHARE_PARAMS.filter(({ id }) => data.id_list.includes(id)),
}))
