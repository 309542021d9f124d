/*
 * Flattens Vant's area data into one list when loaded, then answers which regions lie directly
 * inside a given one; without an id, these are the provinces.
 */
import { areaList } from '@vant/area-data'
import type { Region } from '@/core/records'
import type { Calls } from '../../core/subject'

const { province_list: provinces, city_list: cities, county_list: counties } = areaList

/** The code of a place begins with that of the place around it: 110000, 110100, 110101. */
const allRegions: Region[] = [
  ...toRegions(provinces, 1, () => 0),
  ...toRegions(cities, 2, (id) => id - (id % 10000)),
  ...toRegions(counties, 3, (id) => id - (id % 100)),
]

/**
 * Must stay a hoisted function, since allRegions calls it further up while the module loads.
 */
function toRegions(names: Record<string, string>, level: number, parentOf: (id: number) => number): Region[] {
  return Object.entries(names).map(([code, name]) => ({
    id: Number(code),
    pid: parentOf(Number(code)),
    name,
    level,
  }))
}

export const regions: Calls = ({ on }) => {
  on<{ id: number }>('GET PROC api/sysRegion/list', ({ body }) =>
    allRegions.filter(({ pid }) => pid === Number(body.id ?? 0)),
  )
}
