import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import type { WriterViewProps } from './research-writer-screen-state.ts'

/** Tells guests what an account brings them here. */
export function WriterSignInCard({ config }: Pick<WriterViewProps, 'config'>) {
  const copyText = useCopyText()
  const message = config.isResearch
    ? 'دریافت فایل Word، ویرایش بخش‌ها و نسخه‌ها برای کاربران واردشده است.'
    : 'نگارش مقاله و دریافت فایل Word برای کاربران واردشده است؛ ساختار مقاله را همین حالا می‌توانید ببینید.'
  return <ToolSignInCard slug={config.slug} message={copyText(message)} />
}
