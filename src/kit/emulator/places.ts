/*
 * Names a position after the closest entry of a fixed table. Each line holds province, city,
 * district, latitude and longitude, parted by single spaces, and is parsed anew on each call.
 */
import type { Address } from '../host'

// A browser knows where the phone is, not what the place is called: the middles of the large cities stand for that.
const PLACES = `
北京市 北京市 东城区 39.93 116.42
北京市 北京市 海淀区 39.96 116.30
北京市 北京市 朝阳区 39.92 116.49
北京市 北京市 丰台区 39.86 116.29
上海市 上海市 黄浦区 31.23 121.48
上海市 上海市 浦东新区 31.22 121.54
上海市 上海市 闵行区 31.11 121.38
天津市 天津市 和平区 39.12 117.21
重庆市 重庆市 渝中区 29.55 106.57
河北省 石家庄市 长安区 38.04 114.54
山西省 太原市 迎泽区 37.86 112.56
内蒙古自治区 呼和浩特市 新城区 40.86 111.67
辽宁省 沈阳市 沈河区 41.80 123.46
辽宁省 大连市 中山区 38.92 121.64
吉林省 长春市 南关区 43.86 125.35
黑龙江省 哈尔滨市 南岗区 45.76 126.67
江苏省 南京市 玄武区 32.05 118.80
江苏省 苏州市 姑苏区 31.31 120.62
浙江省 杭州市 西湖区 30.26 120.13
浙江省 宁波市 海曙区 29.86 121.55
安徽省 合肥市 蜀山区 31.85 117.26
福建省 福州市 鼓楼区 26.08 119.30
福建省 厦门市 思明区 24.45 118.08
江西省 南昌市 东湖区 28.69 115.90
山东省 济南市 历下区 36.67 117.08
山东省 青岛市 市南区 36.07 120.39
河南省 郑州市 金水区 34.80 113.66
湖北省 武汉市 武昌区 30.55 114.32
湖南省 长沙市 岳麓区 28.24 112.93
广东省 广州市 天河区 23.12 113.36
广东省 深圳市 福田区 22.52 114.06
广西壮族自治区 南宁市 青秀区 22.79 108.49
海南省 海口市 美兰区 20.03 110.37
四川省 成都市 锦江区 30.66 104.08
贵州省 贵阳市 云岩区 26.60 106.72
云南省 昆明市 五华区 25.04 102.70
西藏自治区 拉萨市 城关区 29.65 91.14
陕西省 西安市 碑林区 34.25 108.93
甘肃省 兰州市 城关区 36.06 103.83
青海省 西宁市 城中区 36.62 101.78
宁夏回族自治区 银川市 兴庆区 38.47 106.29
新疆维吾尔自治区 乌鲁木齐市 天山区 43.79 87.63`

const FARTHEST = 1.5 // degrees

/** The known place next to a position, if one is near. */
export function addressNear(latitude: number, longitude: number): Address | undefined {
  // Without the trim the first line would be empty and its distance NaN. No comparison with NaN is
  // true, so it would stay the nearest and every search would end with undefined.
  const distances = PLACES.trim()
    .split('\n')
    .map((line) => {
      const [province = '', city = '', district = '', north, east] = line.split(' ')
      return {
        distance: Math.hypot(latitude - Number(north), longitude - Number(east)),
        address: { province, city, district },
      }
    })
  // For 39.95, 116.31 the entry 海淀区 wins with a distance of about 0.014, against 0.11 for 东城区. Of
  // two equal distances the earlier line wins.
  const nearest = distances.reduce((best, next) => (next.distance < best.distance ? next : best))
  // The nearest entry may still be far away: 0, 0 is over 90 degrees from all of them and gives
  // undefined.
  return nearest.distance < FARTHEST ? nearest.address : undefined
}
