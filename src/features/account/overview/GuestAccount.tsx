/*
 * Fills the account tab for someone who is not signed in: an invitation to sign in, with the legal
 * links below it, so that the terms can be read without an account. The invitation carries
 * `/account` as the place to return to afterwards.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { centeredContentPadding, withBottomNavPadding } from '#ui/layout/spacing.ts'
import { FillViewportColumn } from '#ui/surfaces/FillViewportColumn.tsx'
import { SignInInvitation } from '../sign-in/SignInInvitation.tsx'
import { LegalLinksSection } from './LegalLinksSection.tsx'

/** Invites a guest to sign in. */
export function GuestAccount() {
  const copyText = useCopyText()
  return (
    <FillViewportColumn
      data-testid="account-guest"
      padding={{ x: centeredContentPadding(), bottom: withBottomNavPadding(32) }}
    >
      <SignInInvitation
        artKey="account_guest"
        title={copyText('سوپر اپلیکیشن وارنلو')}
        message={copyText('با شمارهٔ موبایل وارد شوید؛ همان حساب سایت و ربات وارنلو.')}
        returnTo="/account"
        data-testid="account-sign-in"
      />
      <LegalLinksSection />
    </FillViewportColumn>
  )
}
