/*
 * Fills the general sign-in card with a message that suits either letters or e-mails.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'

/** Tells guests what an account brings them here. */
export function CommunicationSignInCard({ slug, isLetter }: { slug: string; isLetter: boolean }) {
  const copyText = useCopyText()
  // Both sentences are kept whole for `copyText`, not put together from parts, so a change of
  // wording has to be made in each.
  const message = isLetter
    ? 'با ورود به حساب، نامه‌هایتان نگه داشته می‌شوند و امضا، ترجیح‌های نوشتن، حالت کسب‌وکار و امکانات بیشتر در دسترس است.'
    : 'با ورود به حساب، ایمیل‌هایتان نگه داشته می‌شوند و امضا، ترجیح‌های نوشتن، حالت کسب‌وکار و امکانات بیشتر در دسترس است.'
  return <ToolSignInCard slug={slug} message={copyText(message)} data-testid="communication-sign-in" />
}
