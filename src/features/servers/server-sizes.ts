import { copyText } from '#core/theme/copy-text.ts'
import { formatCompactDecimal, formatGroupedInt } from '#ui/format/numbers.ts'

/** "512 MB", "1.5 GB" */
export const formatRamSize = (megabytes: number) =>
  megabytes < 1024 ? `${megabytes} MB` : `${formatCompactDecimal(megabytes / 1024)} GB`

/** "80 GB NVMe" */
export const formatDiskSize = (gigabytes: number, type: string | null) =>
  [`${gigabytes} GB`, type].filter(Boolean).join(' ')

/** "2,000 GB" */
export const formatTraffic = (gigabytes: number) => `${formatGroupedInt(gigabytes)} GB`

/** "2 گیگابایت", in megabytes where it is no whole number of gigabytes. */
export const formatServerMemory = (megabytes: number) =>
  megabytes < 1024 || megabytes % 1024 !== 0
    ? `${megabytes}${copyText(' مگابایت')}`
    : `${megabytes / 1024}${copyText(' گیگابایت')}`
