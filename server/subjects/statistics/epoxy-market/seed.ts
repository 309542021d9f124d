import { dayText, monthsAgo } from '@/core/dates'
import type { Store } from '../../../core/store'

/** Each shipyard with the litres that it uses in a usual month, and its brands, the most used one first. */
const shipyards: [name: string, litres: number, brands: string[]][] = [
  ['海岳重工船坞有限公司', 1860, ['海固', '蓝盾', '恒泰']],
  ['青澜湾船舶修造有限公司', 1425, ['蓝盾', '海固']],
  ['东礁船厂有限公司', 1180, ['海固', '锚牌', '蓝盾']],
  ['长汐岛船舶工程有限公司', 960, ['锚牌', '海固']],
  ['云港船舶重工有限公司', 815.5, ['恒泰', '蓝盾', '锚牌']],
  ['金沙湾造船有限公司', 640, ['蓝盾']],
  ['北洋修船有限公司', 522.5, ['海固', '磐石']],
  ['白鹭洲游艇制造有限公司', 310, ['磐石', '浪花']],
  ['江汇船舶配套有限公司', 284, ['恒泰']],
  ['鹤鸣船舶修理有限公司', 196.25, ['浪花', '锚牌']],
  ['南屿渔轮厂', 120, ['浪花']],
  ['望潮船舶技术服务有限公司', 64.5, ['磐石']],
]
const shares = [0.6, 0.3, 0.1]

/** Two years of sales, busier in some months than in others. */
export function seed(store: Store) {
  for (let monthsBack = 0; monthsBack < 24; monthsBack++) {
    const month = dayText(monthsAgo(monthsBack)).slice(0, 7)
    for (const [index, [shipyardName, litres, brands]] of shipyards.entries())
      for (const [place, brandName] of brands.entries()) {
        const season = 0.7 + ((monthsBack * 5 + index * 3) % 7) / 10
        const bought = Math.round(litres * shares[place]! * season)
        store.epoxySales.add({ shipyardName, brandName, month, litres: bought })
      }
  }
}
