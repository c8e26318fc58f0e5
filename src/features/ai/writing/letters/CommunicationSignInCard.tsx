import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openSignupForTool } from '#features/ai/hub/parts/open-signup-for-tool.ts'
import { SignInPromptCard } from '#ui/status/SignInPromptCard.tsx'

/** Tells guests what an account brings them here. */
export function CommunicationSignInCard({ slug, isLetter }: { slug: string; isLetter: boolean }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  return (
    <div data-testid="communication-sign-in">
      <SignInPromptCard
        message={copyText(
          isLetter
            ? 'با ورود به حساب، نامههایتان نگه داشته میشوند و امضا، ترجیحهای نوشتن، حالت کسبوکار و امکانات بیشتر در دسترس است.'
            : 'با ورود به حساب، ایمیلهایتان نگه داشته میشوند و امضا، ترجیحهای نوشتن، حالت کسبوکار و امکانات بیشتر در دسترس است.',
        )}
        onSignIn={() => openSignupForTool(container, navigator, slug)}
      />
    </div>
  )
}
