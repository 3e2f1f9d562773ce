export interface District {
  id: number
  name: string
  /** Names the district's columns and tables. */
  suffix: string
  /** Longitude and latitude of the service hall */
  hall: string
  /** Years that a family must have rented there */
  tenancyYears: number
  /** Central districts ask where the parents work. */
  asksForWork: boolean
}

function district(id: number, name: string, suffix: string, hall: string, tenancyYears = 1): District {
  return { id, name, suffix, hall, tenancyYears, asksForWork: tenancyYears > 1 }
}

/** The districts that the enrolment tools cover, in the order of their lists. */
export const districts = [
  district(3, '海淀区', 'haidian', '116.298,39.960', 3),
  district(4, '朝阳区', 'chaoyang', '116.443,39.921', 3),
  district(2, '西城区', 'xicheng', '116.366,39.912', 3),
  district(1, '东城区', 'dongcheng', '116.416,39.928', 3),
  district(5, '丰台区', 'fengtai', '116.287,39.858', 2),
  district(6, '石景山区', 'shijingshan', '116.223,39.906', 2),
  district(7, '门头沟区', 'mentougou', '116.102,39.940'),
  district(11, '通州区', 'tongzhou', '116.657,39.910', 2),
  district(10, '顺义区', 'shunyi', '116.655,40.130'),
  district(8, '房山区', 'fangshan', '116.143,39.749'),
  district(15, '怀柔区', 'huairou', '116.632,40.316'),
  district(9, '昌平区', 'changping', '116.231,40.221', 2),
  district(12, '大兴区', 'daxing', '116.341,39.727', 2),
  district(13, '密云区', 'miyun', '116.843,40.376'),
  district(16, '延庆区', 'yanqing', '115.975,40.457'),
  district(14, '平谷区', 'pinggu', '117.121,40.141'),
]
