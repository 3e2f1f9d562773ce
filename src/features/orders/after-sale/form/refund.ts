import { readYuan } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import type { SaleServiceDetail, SaleServiceItem, SaleServiceOffer } from '../records'

/** In fen */
export interface RefundLimit {
  most: number
  /** The part of it that goes back to the balance */
  balance: number
  /** The postage within it; nothing where postage isn't refunded */
  postage?: number
}

const BY_LINE = 1
const BY_ORDER = [0, 2]

export const worthOf = ({ refund_amount, refund_balance }: SaleServiceItem) => refund_amount + refund_balance

/** The lines that the two lists name, pair by pair. An only line needn't be named. */
export function linesNamed(items: SaleServiceItem[], ids: string[], stores: string[]) {
  if (items.length === 1) return items
  return items.filter((line) => ids.some((id, place) => id === String(line.id) && stores[place] === String(line.store)))
}

function postageFor({ items, is_refund_fee, post_fee, post_type }: SaleServiceOffer, lines: SaleServiceItem[]) {
  if (!is_refund_fee || !post_fee) return undefined
  if (post_type === BY_LINE) return sumOf(lines, (line) => line.item_post_fee)
  if (BY_ORDER.includes(post_type)) return lines.length === items.length ? post_fee : 0
}

export function limitOfLines(offer: SaleServiceOffer, lines: SaleServiceItem[]): RefundLimit {
  const postage = postageFor(offer, lines)
  return { most: sumOf(lines, worthOf) + (postage ?? 0), balance: sumOf(lines, (line) => line.refund_balance), postage }
}

export function limitOfRequest({ buy_amount = 0, buy_balance = 0, refund_fee = 0 }: SaleServiceDetail): RefundLimit {
  return { most: buy_amount + buy_balance + refund_fee, balance: buy_balance, postage: refund_fee || undefined }
}

/** 1250 fen are "12.5". */
export const shortYuan = (fen: number) => String(fen / 100)

/** The typed yuan as they are, but no more than the limit. What is no amount counts as empty. */
export function cappedAmount(typed: string, { most }: RefundLimit) {
  const fen = readYuan(typed)
  if (fen === undefined) return ''
  return fen > most ? shortYuan(most) : typed
}

export const fenAsked = (typed: string, { most }: RefundLimit) => Math.min(readYuan(typed) ?? 0, most)

export const limitText = ({ most, postage }: RefundLimit) =>
  `最多￥${shortYuan(most)}，${postage === undefined ? '不含发货邮费' : `含发货邮费￥${shortYuan(postage)}`}`
