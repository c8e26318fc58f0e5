/*
 * Builds the menu of a signed-in customer's account: services, security and settings, legal links
 * and, last, sign-out. The rows come from three sources. Some are fixed, some depend on the
 * `account` passed in and stay out while it is undefined, and the market row depends on the app
 * configuration. Plain rows navigate through one shared helper, while the identity and sign-out
 * rows start work through the state container and show a spinner while it runs.
 */
import { isServiceAvailable } from '#core/config/app-config.ts'
import { appConfigProvider } from '#core/config/providers.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import {
  GiftIcon,
  IdentityIcon,
  NotificationsIcon,
  SecurityIcon,
  SellIcon,
  ServerIcon,
  SettingsIcon,
  SignOutIcon,
  SmartphoneIcon,
  StoreIcon,
  SupportIcon,
  UserIcon,
  WalletIcon,
} from '#ui/icons.tsx'
import { MenuRow } from '#ui/rows/MenuRow.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'
import type { AccountSummary } from '../account-summary.ts'
import { kycStatusLabel } from '../identity/kyc-texts.ts'
import { kycVerificationProvider, openKycVerification } from '../kyc-verification.ts'
import { SignOut } from '../sign-out.ts'
import { LegalLinksSection } from './LegalLinksSection.tsx'
import { VerifiedCheck } from './VerifiedCheck.tsx'

/** Everything that an account leads to. Rows that depend on the account wait until it is known. */
export function AccountMenu({ account }: { account: AccountSummary | undefined }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // Asks the configuration and not the account, so the market row can appear while `account` is
  // still undefined.
  const hasMarket = useWatch(appConfigProvider, ({ value }) => isServiceAvailable(value, 'marketplace'))
  // Takes precedence over the verified mark in the identity row: while a verification runs the
  // spinner is drawn, even if `kyc.isVerified` is already true.
  const isVerifying = useWatch(kycVerificationProvider)
  // The state of `SignOut` is used here as a plain flag. While it is true the sign-out row gets no
  // press handler, so a second tap cannot start another sign-out.
  const [isSigningOut, signOut] = useNotifier(() => new SignOut(container))
  // Runs during render and returns the press handler, which is why rows pass `open('/wallet')`
  // straight to `onPress` without an arrow function around it.
  const open = (location: string) => opening(navigator, location)
  // Undefined until the account is known, which leaves the identity row out. `isApplicable`
  // decides whether the row exists and `required` whether it can be pressed: a customer with
  // `isApplicable` and `isVerified` true but `required` false sees the status and the check mark
  // on a row that does nothing. The sales row follows a similar rule, since a `salesCount` of 0
  // hides it just as an unknown account does.
  const kyc = account?.customer.kyc
  return (
    <>
      <TitledSection title={copyText('حساب و خدمات')} icon={UserIcon}>
        {kyc?.isApplicable && (
          <MenuRow
            title={copyText('احراز هویت')}
            subtitle={kycStatusLabel(kyc, copyText)}
            icon={IdentityIcon}
            trailing={isVerifying ? <Spinner /> : kyc.isVerified && <VerifiedCheck />}
            onPress={kyc.required ? () => void openKycVerification(container, kyc.verifyUrl) : undefined}
          />
        )}
        <MenuRow
          title={copyText('کیف پول')}
          subtitle={copyText('موجودی، شارژ و تراکنش‌ها')}
          icon={WalletIcon}
          onPress={open('/wallet')}
        />
        {account && account.salesCount > 0 && (
          <MenuRow
            data-testid="account-sales"
            title={copyText('فروش‌های من')}
            subtitle={copyText('کدهای فروخته‌شده به وارنلو و وضعیت واریز')}
            icon={SellIcon}
            onPress={open('/account/sales')}
          />
        )}
        {hasMarket && (
          <MenuRow
            data-testid="account-market"
            title={copyText('بازار من')}
            subtitle={copyText('سفارش‌های بازار، پیام‌ها، پرونده‌ها و پنل فروشنده')}
            icon={StoreIcon}
            onPress={open('/market/me')}
          />
        )}
        <MenuRow
          title={copyText('دعوت از دوستان')}
          subtitle={copyText('لینک دعوت و پاداش‌ها')}
          icon={GiftIcon}
          onPress={open('/referral')}
        />
        <MenuRow title={copyText('اعلان‌ها')} icon={NotificationsIcon} onPress={open('/notifications')} />
        <MenuRow title={copyText('سرورهای من')} icon={ServerIcon} onPress={open('/vps/services')} />
      </TitledSection>
      <TitledSection title={copyText('امنیت و تنظیمات')} icon={SecurityIcon}>
        <MenuRow
          title={copyText('دستگاه‌ها و نشست‌ها')}
          subtitle={copyText('دستگاه‌هایی که با حساب شما وارد شده‌اند')}
          icon={SmartphoneIcon}
          onPress={open('/security/sessions')}
        />
        <MenuRow
          title={copyText('تنظیمات')}
          subtitle={copyText('ظاهر، اعلان‌ها')}
          icon={SettingsIcon}
          onPress={open('/settings')}
        />
        <MenuRow title={copyText('پشتیبانی')} icon={SupportIcon} onPress={open('/support')} />
      </TitledSection>
      <LegalLinksSection />
      <TitledSection>
        <MenuRow
          title={copyText('خروج از حساب')}
          icon={SignOutIcon}
          danger
          chevron={false}
          trailing={isSigningOut && <Spinner color="danger" />}
          onPress={isSigningOut ? undefined : () => void signOut.confirmSignOut()}
        />
      </TitledSection>
    </>
  )
}
