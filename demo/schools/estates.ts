interface Estate {
  name: string
  /** Empty for an address outside all districts */
  district: string
  /** Yuan for a square metre, 0 when it isn't known */
  price: number
  /** The numbers of the primary schools that its children may attend */
  schools: number[]
}

const estate = (name: string, district: string, price: number, ...schools: number[]): Estate => ({
  name,
  district,
  price,
  schools,
})

/** All invented. Private schools take pupils from anywhere, so no estate leads to them. */
export const estates = [
  estate('松果家园一区', '海淀区', 98500, 1001),
  estate('松果家园二区', '海淀区', 96200, 1001, 1002),
  estate('松果路12号院', '海淀区', 104800, 1001),
  estate('松果路教工宿舍', '海淀区', 0, 1001),
  estate('A&B公寓(100%)', '海淀区', 88000, 1001, 1003),
  estate('北塘新村', '海淀区', 82400, 1002),
  estate('北塘路3号院', '海淀区', 79900, 1002),
  estate('青禾里一区', '海淀区', 86300, 1003),
  estate('青禾里二区', '海淀区', 87100, 1003),
  estate('青禾嘉园', '海淀区', 91600, 1003, 1009),
  estate('澄湖花园', '海淀区', 93000, 1009),
  estate('澄湖南路8号院', '海淀区', 84700, 1009),
  estate('云杉科技园公寓', '海淀区', 61000),
  estate('栖云家园', '朝阳区', 74500, 1004),
  estate('栖云路160号院', '朝阳区', 69800, 1004),
  estate('南风苑', '朝阳区', 81200, 1010),
  estate('南风花园', '朝阳区', 78600, 1010, 1004),
  estate('蓝岸东里', '朝阳区', 72300, 1004),
  estate('谷雨胡同', '西城区', 128000, 1005),
  estate('谷雨西里', '西城区', 119500, 1005, 1008),
  estate('望舒街9号院', '西城区', 132600, 1008),
  estate('望舒花园', '西城区', 125400, 1008),
  estate('银杏巷小区', '东城区', 112000, 1007),
  estate('银杏东里', '东城区', 108300, 1007, 1024),
  estate('灯笼树胡同', '东城区', 115700, 1024),
  estate('芦笛桥西里', '丰台区', 58900, 1011),
  estate('芦笛家园', '丰台区', 62400, 1011),
  estate('石榴园北区', '石景山区', 52100, 1012),
  estate('石榴园南区', '石景山区', 50800, 1012),
  estate('听泉山庄', '门头沟区', 36500, 1013),
  estate('帆影湾', '通州区', 51300, 1014),
  estate('帆影家园', '通州区', 47600, 1014),
  estate('柿子坡新村', '房山区', 28400, 1016),
  estate('栗花沟小区', '怀柔区', 24900, 1017),
  estate('麦浪西里', '大兴区', 41200, 1019),
  estate('麦浪花园', '大兴区', 43800, 1019),
  estate('白鹭湾小区', '密云区', 23700, 1020),
  estate('雪松家园', '延庆区', 21500, 1021),
  estate('桃溪人家', '平谷区', 22300, 1022),
  estate('界河桥农场', '', 0),
].map((one, index) => ({ id: index + 1, ...one }))
