/*
 * Holds what may be attached and everything that is derived from a file's ending.
 * `readAttachmentRules` turns the server's JSON into rules, `validateAttachment` measures a file
 * against them, and the text functions word them for the user. Type and image checks share one
 * table of endings, looked up through `extensionOf`; the content of a file is not looked at here.
 */
import { type JsonMap, readIntField, readStringList } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { formatFileSize } from '#ui/format/numbers.ts'

/** What the server takes as attachments, for each feature. */
export interface AttachmentRules {
  readonly maxFiles: number
  /** For each file, in units of 1024 bytes. */
  readonly maxKilobytes: number
  /** File endings in lower case, without the dot. */
  readonly formats: readonly string[]
}

export const defaultAttachmentRules: AttachmentRules = {
  maxFiles: 5,
  maxKilobytes: 10240,
  formats: ['jpg', 'jpeg', 'png', 'webp', 'pdf'],
}

export function readAttachmentRules(json: JsonMap): AttachmentRules {
  const { maxFiles, maxKilobytes, formats } = defaultAttachmentRules
  // Each field falls back on its own. Formats are lowered because `validateAttachment` compares
  // them with a lowered ending.
  return {
    maxFiles: readIntField(json, 'max_files', maxFiles),
    maxKilobytes: readIntField(json, 'max_kb', maxKilobytes),
    formats: Array.isArray(json.types) ? readStringList(json, 'types').map((type) => type.toLowerCase()) : formats,
  }
}

/**
 * A Map, not a plain object: there an ending such as "constructor" would find an inherited member.
 * Keys are in lower case, without the dot.
 */
const mimeTypes = new Map([
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['png', 'image/png'],
  ['webp', 'image/webp'],
  ['pdf', 'application/pdf'],
  ['docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['txt', 'text/plain'],
  ['md', 'text/markdown'],
  ['mp3', 'audio/mpeg'],
  ['m4a', 'audio/mp4'],
  ['wav', 'audio/wav'],
  ['aac', 'audio/aac'],
  ['ogg', 'audio/ogg'],
  ['oga', 'audio/ogg'],
  ['opus', 'audio/ogg'],
])

/**
 * Only what follows the last dot counts: "archive.tar.gz" gives "gz", "Scan.PDF" gives "pdf", and
 * a name without a dot gives an empty string.
 */
export const extensionOf = (fileName: string) => /\.([^.]*)$/.exec(fileName)?.[1]?.toLowerCase() ?? ''

/**
 * Undefined for an ending outside the table, so that a caller can fall back on a type of its own.
 */
export const knownMimeType = (fileName: string) => mimeTypes.get(extensionOf(fileName))

export const mimeTypeForFileName = (fileName: string) => knownMimeType(fileName) ?? 'application/octet-stream'

/**
 * Takes a bare ending in lower case, as the rules hold them; `hasImageName` is for whole file
 * names.
 */
export const isImageFormat = (format: string) => mimeTypes.get(format)?.startsWith('image/') ?? false

export const hasImageName = (fileName: string) => isImageFormat(extensionOf(fileName))

/** The rules as one line for the user. */
export function attachmentRulesText({ maxFiles, maxKilobytes, formats }: AttachmentRules): string {
  const names = formats.filter((format) => format !== 'jpeg').map((format) => format.toUpperCase())
  // The last name is taken off to stand after the "or": PNG and PDF read "PNG یا PDF", while a
  // single one stands alone.
  const last = names.pop() ?? ''
  const list = names.length > 0 ? `${names.join('، ')} یا ${last}` : last
  // The marks around the size isolate it as left-to-right text, so that number and unit keep their
  // order within the Persian line.
  return `حداکثر ${maxFiles} فایل ${list}، هر کدام تا \u2066${formatFileSize(maxKilobytes * 1024)}\u2069`
}

export const tooManyFilesText = ({ maxFiles }: AttachmentRules) =>
  copyText('حداکثر {n} فایل می‌توانید پیوست کنید.', { n: maxFiles })

/** Keeps a name in its own order within a Persian sentence. */
export const quoted = (fileName: string) => ({ name: `\u2068${fileName}\u2069` })

export const wrongFormatText = (fileName: string) => copyText('فرمت «{name}» پشتیبانی نمی‌شود.', quoted(fileName))

/** Why a file cannot be attached; undefined when it can. */
export function validateAttachment(rules: AttachmentRules, file: Pick<File, 'name' | 'size'>): string | undefined {
  // The ending is checked first, so a file that is wrong in both ways is refused for its format.
  if (!rules.formats.includes(extensionOf(file.name))) return wrongFormatText(file.name)
  // A file of exactly the limit is taken.
  if (file.size > rules.maxKilobytes * 1024) return copyText('حجم «{name}» بیشتر از حد مجاز است.', quoted(file.name))
  return undefined
}
