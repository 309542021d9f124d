import type { RequestOptions } from '@/core/http'

/** A company of the registry has `id` and `companyName`, one on the platform `corpId` and `corpName`. */
export type PickedCompany = Record<string, string>

interface CompanyPicker extends Required<Pick<RequestOptions, 'method' | 'baseURL'>> {
  nameKey: string
  /** By what the company is wanted for; without them the app's logo stands there. */
  titles?: Record<string, string>
  /** How far below the page lies that gets the company. */
  steps?: number
}

/** By the route that opens it. */
export const companyPickers: Record<string, CompanyPicker> = {
  '/pages/subItem/checkCompany': {
    method: 'authApi/TianyanchaCompany/GetList',
    baseURL: 'USER',
    nameKey: 'companyName',
    titles: { 1: '业主单位选择', 2: '委托单位选择', 3: '施工船厂选择' },
  },
  '/pages/subItem/companyUserList': {
    method: 'authApi/QelSysCorp/GetQelSysCorpListByZinnet',
    baseURL: 'API',
    nameKey: 'corpName',
    titles: { 1: '施工单位选择', 2: '委托单位选择', 3: '施工船厂选择' },
  },
  // Opened from one of the others, which lies between it and the form.
  '/pages/subItem/tianYanCha': {
    method: 'authApi/TianyanchaCompany/GetListForTianYanCha',
    baseURL: 'USER',
    nameKey: 'companyName',
    steps: 2,
  },
}
