/*
 * Fills the shared sign-in card with a message for guests: slides and the PowerPoint file need an
 * account, while an outline can be had right away.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'

/** Tells guests what an account brings them here. */
export function PresentationSignInCard({ slug }: { slug: string }) {
  const copyText = useCopyText()
  const message = 'ساخت اسلایدها و فایل پاورپوینت برای کاربران واردشده است؛ ساختار ارائه را همین حالا می‌توانید ببینید.'
  return <ToolSignInCard slug={slug} message={copyText(message)} />
}
