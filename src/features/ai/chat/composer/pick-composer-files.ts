/*
 * Asks for a source, opens the matching picker and gives back the files that can be used. Unusable
 * ones travel as undefined from `pickFrom` to `pickComposerFiles`, which drops them and shows a
 * single toast, however many there are. A picker that throws ends in a toast for its source and an
 * empty list.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { pickers } from '#platform/pickers.ts'
import { extensionOf } from '#ui/attachments/attachment-rules.ts'
import { type AttachmentSource, chooseAttachmentSource } from '#ui/attachments/choose-attachment-source.tsx'
import { preparePicture } from '#ui/attachments/prepare-picture.ts'
import { showToast } from '#ui/overlays/toast.ts'

const allowedExtensions = ['jpg', 'jpeg', 'png', 'webp', 'pdf', 'txt']

const sourceTexts = {
  camera: ['دوربین', 'عکس بگیرید و بفرستید'],
  gallery: ['تصاویر', 'از گالری گوشی'],
  file: ['فایل', 'PDF یا متن'],
} as const

const failureTexts = {
  camera: 'دسترسی به دوربین ممکن نشد.',
  gallery: 'انتخاب تصویر ممکن نشد.',
  file: 'انتخاب فایل ممکن نشد.',
}

/** Lets the user choose pictures or files for a message; says which of them the AI can't read. Never fails. */
export async function pickComposerFiles(limit: number): Promise<File[]> {
  const source = await chooseAttachmentSource(sourceTexts)
  // Leaving the choice of a source is no failure, so there is no toast.
  if (!source) return []
  try {
    const picked = await pickFrom(source, limit)
    const readable = picked.filter((file) => file !== undefined)
    if (readable.length < picked.length) {
      showToast(copyText('فقط تصویر (JPG، PNG، WebP)، PDF و فایل متنی پشتیبانی می‌شود.'), 'warning')
    }
    return readable
  } catch {
    showToast(copyText(failureTexts[source]), 'danger')
    return []
  }
}

/** Undefined stands for what can't be taken. */
async function pickFrom(source: AttachmentSource, limit: number): Promise<(File | undefined)[]> {
  if (source === 'file') {
    // The limit only decides between one file and several here, so more than `limit` may come
    // back; ComposerAttachments cuts the list to its room.
    const files = await pickers.files({ extensions: allowedExtensions, isMultiple: limit > 1 })
    // The picker is given the extensions, but each name is checked once more.
    return files.map((file) => (hasAllowedName(file) ? file : undefined))
  }
  const pictures = source === 'camera' ? await pickers.camera() : await pickers.gallery({ limit })
  // Pictures are prepared side by side and keep their order. If one preparation throws, the whole
  // choice fails.
  return Promise.all(pictures.map(preparePicture))
}

/**
 * The dot must not come first: "a.pdf" has it at 1 and passes, ".pdf" at 0 and "pdf" at -1 do not.
 */
const hasAllowedName = ({ name }: File) => name.lastIndexOf('.') > 0 && allowedExtensions.includes(extensionOf(name))
