/** The area documents of the content server with two provinces, for the `others` of the fake server. */
export const testAreas = {
  'city-data/province.json': () => [
    { label: '北京市', value: '11' },
    { label: '河北省', value: '13' },
  ],
  'city-data/city.json': () => [[{ label: '市辖区', value: '1101' }], [{ label: '石家庄市', value: '1301' }]],
  'city-data/area.json': () => [[[{ label: '海淀区', value: '110108' }]], [[{ label: '长安区', value: '130102' }]]],
}
