import { withoutDirectionMarks } from './direction-marks.ts'

interface FileSaver {
  /** Lets the user keep a file; false when the user decides against it. */
  save(file: File): Promise<boolean>
}

export const fileSaver: FileSaver = {
  async save(file) {
    const link = document.createElement('a')
    link.href = URL.createObjectURL(file)
    link.download = file.name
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
  if (full.toLowerCase().endsWith(`.${extension}`)) return full
  return `${full.replace(/\.(docx|md)$/, '')}.${extension}`
}
