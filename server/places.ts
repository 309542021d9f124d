/** Places that the played map services know, in the coordinates of the phones (GCJ-02). */
export const places = [
  { name: '东礁船厂', district: '普陀区', street: '海港路', streetNum: '66号', lng: 122.302, lat: 29.962 },
  { name: '沈家门渔港', district: '普陀区', street: '滨港路', streetNum: '188号', lng: 122.325, lat: 29.94 },
  {
    name: '朱家尖游艇码头',
    district: '普陀区',
    street: '海天大道',
    streetNum: '9号',
    lng: 122.39,
    lat: 29.895,
  },
  {
    name: '定海港客运码头',
    district: '定海区',
    street: '港码路',
    streetNum: '2号',
    lng: 122.105,
    lat: 30.012,
  },
  { name: '册子岛船坞', district: '定海区', street: '双螺路', streetNum: '31号', lng: 121.935, lat: 30.095 },
  {
    name: '金塘集装箱港区',
    district: '定海区',
    street: '沥港路',
    streetNum: '5号',
    lng: 121.878,
    lat: 30.045,
  },
  {
    name: '高亭船舶维修基地',
    district: '岱山县',
    street: '长河路',
    streetNum: '12号',
    lng: 122.195,
    lat: 30.262,
  },
  {
    name: '六横修造船基地',
    district: '普陀区',
    street: '龙山路',
    streetNum: '77号',
    lng: 122.12,
    lat: 29.735,
  },
].map((place) => ({ province: '浙江省', city: '舟山市', ...place }))

/**
 * Derived from the finished array, so it includes the province and city that `map` adds, and a
 * field added to every entry above appears here without further work.
 */
export type Place = (typeof places)[number]

/**
 * Joins the parts from the largest area to the smallest without separators, as Chinese addresses
 * are written: 东礁船厂 gives 浙江省舟山市普陀区海港路66号. The name of the place is left out.
 */
export const addressOf = ({ province, city, district, street, streetNum }: Place) =>
  province + city + district + street + streetNum
