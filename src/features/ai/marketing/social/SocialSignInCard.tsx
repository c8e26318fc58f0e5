/*
 * Shows guests a sign-in card that lists what an account adds, or nothing where the tool gives no
 * cause for it.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import type { SocialContentConfig } from './social-content-config.ts'

/** Tells guests what an account brings them here. */
export function SocialSignInCard({ tool, config }: { tool: AiToolDefinition; config: SocialContentConfig }) {
  const copyText = useCopyText()
  // Either reason is enough. A daily limit of 0 still counts as a limit, because the test is for
  // `null`.
  if (!config.signInForMore && tool.guestDailyLimit === null) return null
  return (
    <ToolSignInCard
      slug={tool.slug}
      message={copyText(
        'هوک‌های دیگر، CTA و هشتگ تازه، اصلاح پیشنهادی، پروفایل برند و تاریخچه برای کاربران واردشده است.',
      )}
      data-testid="social-sign-in"
    />
  )
}
