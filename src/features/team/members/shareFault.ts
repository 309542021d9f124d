import { $t } from '@/core/texts'

/** What is wrong with a share in per cent. */
export const findShareFault = (rate: number) => (rate > 100 || rate < 0 ? $t('share.sharMessage') : undefined)

/** Where a share can't be nothing either. */
export const findEmptyShareFault = (rate: number) => (rate ? findShareFault(rate) : $t('share.sharMessage'))

export const shareText = (rate?: number | null) => (rate === undefined || rate === null ? '' : `${rate} %`)
