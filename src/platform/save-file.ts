import { withoutDirectionMarks } from './direction-marks.ts'
import { lettersOf } from './letters.ts'
import { phone } from './phone.ts'
import { handOver } from './phone-files.ts'

interface FileSaver {
  /** Lets the user keep a file; false when the user decides against it. */
  save(file: File): Promise<boolean>
}

export const fileSaver: FileSaver = {
  async save(file) {
    if (phone) {
      const path = await handOver(phone, file)
      return (await phone.Saving.save({ path, type: file.type || 'application/octet-stream' })).isSaved
    }
    const link = document.createElement('a')
    link.href = URL.createObjectURL(file)
    // Browsers put "_" in place of half-spaces.
    link.download = file.name.replaceAll('\u200c', ' ')
    link.click()
    // The browser reads the address after the click.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
    return true
  },
}

/** A server's name made safe for the device, with the right ending. */
export function safeExportFileName(name: string, extension: string): string {
  const safe = withoutDirectionMarks(name)
    .replace(/[^\w.\-\u0600-\u06ff\u200c ]+/g, '_')
    .replace(/ +/g, ' ')
    .trim()
  const full = safe === '' || safe.startsWith('.') ? `document${safe}` : safe
  const hasEnding = full.toLowerCase().endsWith(`.${extension}`)
  const ending = hasEnding ? full.slice(-extension.length - 1) : `.${extension}`
  const base = hasEnding ? full.slice(0, -ending.length) : full.replace(/\.(docx|md)$/, '')
  return beginning(base, mostBytes - ending.length) + ending
}

/** Phones allow 255, of which some add their own. A Persian letter takes two. */
const mostBytes = 200

/** As many whole letters as fit into so many bytes. */
function beginning(text: string, bytes: number): string {
  const encoder = new TextEncoder()
  if (encoder.encode(text).length <= bytes) return text
  let kept = ''
  for (const { segment } of lettersOf(text)) {
    if (encoder.encode(kept + segment).length > bytes) break
    kept += segment
  }
  return kept.trim()
}
