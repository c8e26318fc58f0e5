/*
 * Builds the message of the sign-in card from the guests' limit of resumes and a fixed text on
 * what an account adds.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { type CareerToolConfig, careerTool } from './career-tool-config.ts'

/** Tells guests what they can do here, and what an account adds. */
export function GuestLimitCard({ config: { limits } }: { config: Pick<CareerToolConfig, 'limits'> }) {
  const copyText = useCopyText()
  const count = limits.get('max_resumes') ?? 0
  // A limit of 0 or none puts `false` first, which `filter(Boolean)` drops, so no dash is left
  // over.
  const message = [
    count > 0 && copyText('بدون ورود: تا {n} رزومه', { n: count }),
    copyText('واردکردن فایل رزومه، رزومهٔ هدفمند برای آگهی، نسخهٔ زبان دیگر و فایل Word برای کاربران واردشده است.'),
  ]
  return <ToolSignInCard slug={careerTool} message={message.filter(Boolean).join(' — ')} data-testid="career-sign-in" />
}
