import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, copyText } from '#core/theme/copy-text.ts'
import { extensionOf, wrongFormatText } from '#ui/attachments/attachment-rules.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'

/** What files a tool takes. */
export interface FileLimits {
  /** File endings; none means any. */
  readonly types?: readonly string[]
  /** For each file. 0 is no limit, here and below. */
  readonly maxMb?: number
  readonly maxPages?: number
  readonly maxFiles?: number
}

export const fileLimitsOf = ({ fileTypes, fileMaxMb, fileMaxPages }: AiToolDefinition): FileLimits => ({
  types: fileTypes,
  maxMb: fileMaxMb,
  maxPages: fileMaxPages,
})

export const isTooLarge = (file: File, { maxMb = 0 }: FileLimits): boolean =>
  maxMb > 0 && file.size > maxMb * 1024 * 1024

/** Why a file can't be taken, as far as the phone can tell. */
export function fileProblem(file: File, limits: FileLimits): string | undefined {
  const { types = [], maxMb = 0 } = limits
  if (types.length > 0 && !types.some((type) => type.toLowerCase() === extensionOf(file.name))) {
    return wrongFormatText(file.name)
  }
  return isTooLarge(file, limits) ? copyText('حجم فایل بیشتر از {n} مگابایت است.', { n: maxMb }) : undefined
}

/** The limits as one line for the user. */
export function fileLimitsText(limits: FileLimits, copyText: CopyText): string {
  const { types = [], maxMb = 0, maxPages = 0, maxFiles = 0 } = limits
  const parts = [
    wrapLtrRuns(types.map((type) => type.toUpperCase()).join('، ')),
    maxMb > 0 && copyText('تا {n} مگابایت', { n: maxMb }),
    maxPages > 0 && copyText('{n} صفحه', { n: maxPages }),
    maxFiles > 0 && copyText('حداکثر {n} فایل', { n: maxFiles }),
  ]
  return parts.filter(Boolean).join(' — ')
}
