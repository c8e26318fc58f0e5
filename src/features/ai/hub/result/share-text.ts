import { copyText } from '#core/theme/copy-text.ts'
import { type ShareOutcome, shareSheet } from '#platform/share-sheet.ts'
import { showToast } from '#ui/overlays/toast.ts'

interface SharedText {
  readonly text: string
  /** Goes along where the receiving application has a place for it, such as a subject. */
  readonly title?: string
}

/** Hands a text on. Gives what came of it: nothing for a blank one, or where it went nowhere. */
export async function shareText({ text, title }: SharedText): Promise<'shared' | 'copied' | undefined> {
  if (!text.trim()) return undefined
  let outcome: ShareOutcome
  try {
    outcome = await shareSheet.share({ title: title?.trim(), text })
  } catch {
    showToast(copyText('اشتراک‌گذاری انجام نشد. متن را کپی کنید.'), 'danger')
    return undefined
  }
  if (outcome === 'copied') showToast(copyText('کپی شد'), 'success')
  return outcome === 'copied' || outcome === 'shared' ? outcome : undefined
}
