import { checkRsp, command, sendRequest } from '@/core/server/client'
import { build_dfa_tree, dfa_parse_keywords } from '@/core/tables/dfaLinker'

export interface GoodsInfo {
  id: string
  title: string
  pic: string
  /** 2 off the shelf */
  status: number
  type: number
  /** The education app that it belongs to */
  parent_app: string
}

/** Nothing when the server has no answer */
async function goodsOf(path: string, data: object): Promise<GoodsInfo[] | null> {
  const { data: reply } = await sendRequest<{ list: GoodsInfo[] }>(path, data)
  return checkRsp(reply) ? reply.body.list : null
}

export const goodsOfApp = (appid: string) => goodsOf(command.cmdAppOrAppItem, { appid })

export const searchGoods = (search_word: string) => goodsOf(command.shopSearchRecommendList, { search_word })

/** The goods whose keywords stand in the text, in the order of the text. */
export async function goodsInText(text: string): Promise<GoodsInfo[] | null> {
  const { data } = await sendRequest<{ list: { id: string; key_words: string[] }[] }>(command.getShopKeyWordList)
  if (!checkRsp(data)) return null
  const { list } = data.body
  const found = dfa_parse_keywords(build_dfa_tree(list.flatMap(({ key_words }) => key_words)), text)
  const ids = [...found].flatMap((word) => list.filter(({ key_words }) => key_words.includes(word)).map(({ id }) => id))
  return ids.length ? goodsOf(command.getShopGoodsListByIds, { id_list: [...new Set(ids)] }) : []
}
