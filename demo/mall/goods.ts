interface Option {
  text: string
  /** In fen */
  price: number
  stock?: number
}

const SUPPLIERS = { s1: '向光生活', s2: '启明文具', s3: '小橡树书坊', s4: '原野食品' }

/** A goods as the goods page reads it, with one choice to make. */
function product(id: string, supplier: keyof typeof SUPPLIERS, title: string, desc: string, options: Option[]) {
  const pictures = [1, 2, 3].map((number) => `demo/goods/${title}-${number}.svg`)
  const prices = options.map((option) => option.price)
  const [lowest, highest] = [Math.min(...prices), Math.max(...prices)]
  return {
    id,
    title,
    desc,
    type: 0,
    price: lowest,
    ori_price: former(lowest),
    price_range: [lowest, highest],
    ori_price_range: [former(lowest), former(highest)],
    post_fee: 0,
    ppt: pictures,
    is_dis: 1,
    store: {
      attr1: { name: '规格', list: options.map(({ text }, index) => ({ id: String(index + 1), text })) },
      store_list: options.map(({ price, stock = 120 }, index) => ({
        store_id: String(index + 1),
        pic: pictures[0],
        num: stock,
        price,
        ori_price: former(price),
        put_price: Math.round(price * 0.9),
        glod_deduction_max: Math.round(price * 0.05),
        is_default: Number(index === 0),
        sell_count: 60 + title.length * 17,
        supplier_id: supplier,
        supplier_name: SUPPLIERS[supplier],
        together_type: 2,
        together_value: 99,
        no_together_type: 2,
        no_together_value: 8,
        post_fee: 8,
        extra_fee: [],
        earning: Math.round(price * 0.08),
      })),
    },
  }
}

const former = (price: number) => Math.round((price * 1.25) / 100) * 100

export const goods = [
  product('1001', 's1', '国标护眼台灯', '不频闪，整张书桌都亮', [
    { text: '标准款', price: 26900 },
    { text: '加宽款', price: 32900 },
  ]),
  product('1002', 's3', '晚安故事绘本', '三十个睡前故事，一个月不重样', [{ text: '全10册', price: 12800 }]),
  product('1003', 's1', '减负护脊书包', '自重 780 克，肩带不勒', [
    { text: '湖蓝 一至三年级', price: 23900 },
    { text: '浅粉 一至三年级', price: 23900 },
    { text: '深灰 四至六年级', price: 25900, stock: 8 },
  ]),
  product('1004', 's3', '自然百科书', '蚂蚁怎么过冬，叶子为什么变红', [{ text: '全8册', price: 16800 }]),
  product('1005', 's2', '可水洗水彩笔', '画到墙上也擦得掉', [
    { text: '24色', price: 3990 },
    { text: '36色', price: 5490 },
  ]),
  product('1006', 's2', '恐龙拼图玩具', '一百片，拼完能站起来', [{ text: '霸王龙', price: 5900 }]),
  product('1007', 's1', '儿童保温水杯', '一键开盖，书包里不漏', [
    { text: '350ml', price: 8900 },
    { text: '500ml', price: 9900 },
  ]),
  product('1008', 's4', '水果脆片零食', '只有水果，没有别的', [{ text: '12小袋', price: 4580 }]),
]
