/*
 * Answers which address lies at a point by picking the nearest of a fixed list of places. The list
 * is parsed once, when the module loads; each call then measures the distance from the asked point
 * to every place.
 */
import { distance } from '@/core/format'
import type { Subject } from './subject'

/** Longitude and latitude in GCJ-02, province, city, district, street and number. */
const places = `
121.930 30.880 上海市 上海市 浦东新区 层林路 88号
121.742 31.358 上海市 上海市 崇明区 长兴江南大道 300号
121.474 31.230 上海市 上海市 黄浦区 人民大道 200号
122.302 29.962 浙江省 舟山市 普陀区 海港路 66号
121.652 29.998 浙江省 宁波市 镇海区 化工路 5号
119.605 30.610 浙江省 湖州市 安吉县 云岭路 80号
120.155 30.274 浙江省 杭州市 拱墅区 环城北路 318号
121.705 31.795 江苏省 南通市 启东市 滨海大道 18号
120.902 31.965 江苏省 南通市 崇川区 鹭洲路 2号
121.212 31.588 江苏省 苏州市 太仓市 江堤路 9号
120.618 31.962 江苏省 苏州市 张家港市 沿江公路 1号
120.402 31.532 江苏省 无锡市 新吴区 锡士路 77号
119.585 32.178 江苏省 镇江市 京口区 粮港路 3号
119.868 32.278 江苏省 泰州市 高港区 疏港路 150号
118.796 32.060 江苏省 南京市 玄武区 北京东路 41号
119.312 35.138 山东省 日照市 岚山区 纸业路 6号
120.382 36.067 山东省 青岛市 市南区 香港中路 11号
117.725 39.098 天津市 天津市 滨海新区 海通街 21号
116.397 39.908 北京市 北京市 东城区 东长安街 1号
121.615 38.914 辽宁省 大连市 西岗区 人民广场 1号
118.089 24.480 福建省 厦门市 思明区 湖滨北路 61号
114.272 22.562 广东省 深圳市 盐田区 望海路 200号
113.265 23.129 广东省 广州市 越秀区 府前路 1号
114.305 30.593 湖北省 武汉市 江岸区 沿江大道 188号
104.066 30.573 四川省 成都市 武侯区 天府大道 966号
106.551 29.563 重庆市 重庆市 渝中区 人民路 232号
108.940 34.341 陕西省 西安市 未央区 凤城八路 109号`
  .trim()
  .split('\n')
  .map((line) => {
    // Fields are split at single spaces, so no name may contain one.
    const [lng, lat, province, ...parts] = line.split(' ')
    const [city, district, street, street_number] = parts
    // A city that bears its province's name is written once: 上海市 上海市 浦东新区 层林路 88号 becomes
    // 上海市浦东新区层林路88号.
    return {
      lng: Number(lng),
      lat: Number(lat),
      addressComponent: { province, city, district, street, street_number },
      formatted_Address: [province, ...parts.slice(province === city ? 1 : 0)].join(''),
    }
  })

/** Beyond this, in kilometres, the map service knows nothing. */
const farthest = 300

export const geocoder: Subject = ({ on }) => {
  on<{ lng: string; lat: string }>('POST api/PublicMethod/GeoCoder', ({ body }) => {
    const point = { lng: Number(body.lng), lat: Number(body.lat) }
    // The form brings the coordinates as texts, hence the conversion above; toSorted leaves the
    // shared list in its order.
    const [nearest] = places.toSorted((a, b) => distance(point, a) - distance(point, b))
    // A point 301 km from the nearest place gets a null result, one at exactly 300 km still gets
    // that place.
    if (!nearest || distance(point, nearest) > farthest) return { result: null }
    const { addressComponent, formatted_Address } = nearest
    return { result: { addressComponent, formatted_Address } }
  })
}
