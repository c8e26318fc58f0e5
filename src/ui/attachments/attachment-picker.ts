/*
 * Takes the user from the wish to attach something to a list of files that fit the rules. `pick`
 * counts the free places, has a source chosen, opens the platform's picker for it and hands the
 * result to `takeFitting`, which prepares and checks one file after the other. What was refused or
 * went wrong is told in a toast.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { pickers } from '#platform/pickers.ts'
import { showToast } from '#ui/overlays/toast.ts'
import {
  type AttachmentRules,
  attachmentRulesText,
  isImageFormat,
  tooManyFilesText,
  validateAttachment,
  wrongFormatText,
} from './attachment-rules.ts'
import { type AttachmentSource, chooseAttachmentSource } from './choose-attachment-source.tsx'
import { preparePicture } from './prepare-picture.ts'

export const AttachmentPicker = {
  /** Lets the user add files beside those already attached. Tells the user what cannot be taken; never fails. */
  async pick(rules: AttachmentRules, attachedCount = 0): Promise<File[]> {
    const remaining = rules.maxFiles - attachedCount
    if (remaining <= 0) {
      showToast(tooManyFilesText(rules), 'warning')
      return []
    }
    const source = await chooseSource(rules)
    // A dismissed sheet is a choice, not a failure, so no toast appears.
    if (!source) return []
    try {
      const picked = await pickFrom(source, rules, remaining)
      // What comes in as a plain file stays as it is, even an image; camera and gallery pictures
      // are converted or scaled down where needed.
      const prepare = source === 'file' ? async (file: File) => file : preparePicture
      // Without `await` here a rejection would pass by the catch below.
      return await takeFitting(picked, prepare, rules, remaining)
    } catch {
      const failure = source === 'camera' ? 'دسترسی به دوربین ممکن نشد.' : 'انتخاب فایل انجام نشد.'
      showToast(copyText(failure), 'danger')
      return []
    }
  },
}

async function chooseSource(rules: AttachmentRules): Promise<AttachmentSource | undefined> {
  if (!rules.formats.some(isImageFormat)) return 'file'
  return chooseAttachmentSource({
    camera: ['دوربین', 'عکس بگیرید و پیوست کنید'],
    gallery: ['انتخاب از گالری', 'تصاویر گوشی'],
    file: ['افزودن فایل', attachmentRulesText(rules)],
  })
}

function pickFrom(source: AttachmentSource, rules: AttachmentRules, remaining: number): Promise<File[]> {
  if (source === 'camera') return pickers.camera()
  // The limit only guides the dialog; `takeFitting` counts again.
  if (source === 'gallery') return pickers.gallery({ limit: remaining })
  return pickers.files({ extensions: rules.formats, isMultiple: remaining > 1 })
}

async function takeFitting(
  picked: readonly File[],
  prepare: (file: File) => Promise<File | undefined>,
  rules: AttachmentRules,
  remaining: number,
): Promise<File[]> {
  const accepted: File[] = []
  const problems: string[] = []
  for (const file of picked) {
    // Preparing comes before the check, so the size limit applies to the scaled picture: a photo
    // too large at first may still fit.
    const prepared = await prepare(file)
    const problem = prepared ? validateAttachment(rules, prepared) : wrongFormatText(file.name)
    // The rules are checked before the room, so a wrong file is named even when the list is full.
    // The first good file too many ends the loop, and those after it are not looked at.
    if (problem) problems.push(problem)
    else if (accepted.length === remaining) {
      problems.push(tooManyFilesText(rules))
      break
    } else if (prepared) accepted.push(prepared)
  }
  if (problems.length > 0) showToast(problems.join('\n'), 'warning')
  // What was removed before has no room to come back.
  else if (accepted.length === remaining) toastQueue.hide()
  return accepted
}
