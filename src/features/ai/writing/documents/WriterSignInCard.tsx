import { authStateProvider } from '#core/api/providers.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openSignupForTool } from '#features/ai/hub/parts/open-signup-for-tool.ts'
import { SignInPromptCard } from '#ui/status/SignInPromptCard.tsx'
import type { WriterViewProps } from './ResearchWriterScreen.tsx'

/** Who could sign in; nobody can while that is not known yet. */
export const useIsSignedOut = () => useWatch(authStateProvider, (state) => state === 'signedOut')

/** Tells a guest what signing in is good for. All that stands on the page waits meanwhile. */
export function WriterSignInCard({ config }: Pick<WriterViewProps, 'config'>) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  if (!useIsSignedOut()) return null
  const message = config.isResearch
    ? 'دریافت فایل Word، ویرایش بخشها و نسخهها برای کاربران واردشده است.'
    : 'نگارش مقاله و دریافت فایل Word برای کاربران واردشده است؛ ساختار مقاله را همین حالا میتوانید ببینید.'
  return (
    <SignInPromptCard
      message={copyText(message)}
      onSignIn={() => openSignupForTool(container, navigator, config.slug)}
    />
  )
}
