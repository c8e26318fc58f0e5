/*
 * Shows the ticket list to signed-in users and a sign-in prompt to others, with the support page
 * as its redirect.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { SignInPromptView } from '#features/account/SignInPromptView.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { supportLocation } from '../locations.ts'
import { TicketList } from './TicketList.tsx'

/** Where users see what they have asked support, and ask more. */
export function SupportTicketsScreen() {
  const copyText = useCopyText()
  // TicketList is mounted only for signed-in users, so the state and requests that belong to it
  // don't begin before that.
  if (useIsSignedIn()) return <TicketList />
  return (
    <PageFrame title={copyText('پشتیبانی')} scrolls={false}>
      <SignInPromptView
        title={copyText('پشتیبانی وارنلو')}
        message={copyText('برای ثبت تیکت و دیدن پاسخ‌ها وارد حساب خود شوید.')}
        redirect={supportLocation}
      />
    </PageFrame>
  )
}
