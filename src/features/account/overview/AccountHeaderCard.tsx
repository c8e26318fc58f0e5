import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { EditIcon, Icon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AccountSummary } from '../account-summary.ts'
import { KycBanner } from '../identity/KycBanner.tsx'
import { AccountAvatar } from './AccountAvatar.tsx'
import styles from './account.module.css'
import { openDisplayNameSheet } from './DisplayNameSheet.tsx'

/** Who the account belongs to, and what stands in its way. */
export function AccountHeaderCard({ account: { customer, restrictions } }: { account: AccountSummary }) {
  const copyText = useCopyText()
  const container = useContainer()
  const { name, displayName, displayNameLocked, maskedMobile, avatarUrl, kyc } = customer
  return (
    <Column gap={8}>
      <AppCard>
        <Row gap={14}>
          <AccountAvatar url={avatarUrl} name={name} />
          <Column grow gap={2} align="start">
            <Row gap={8} style={{ maxInlineSize: '100%' }}>
              <FitText type="heading-4" weight={800} smallest={0.75}>
                {name}
              </FitText>
              {kyc.isVerified && (
                <Text data-testid="account-verified-label" type="label-3" className={styles.verified}>
                  {copyText('تأیید شده')}
                </Text>
              )}
            </Row>
            <MonoCopyText text={maskedMobile} color="text-secondary" />
            {displayNameLocked && (
              <Text data-testid="account-name-locked" type="body-3" color="text-muted">
                {copyText('نام تأییدشده در احراز هویت')}
              </Text>
            )}
          </Column>
          {!displayNameLocked && (
            <IconButton
              data-testid="account-edit-name"
              icon={EditIcon}
              size={20}
              label={copyText('ویرایش نام')}
              onPress={() => void openDisplayNameSheet(container, displayName)}
            />
          )}
        </Row>
      </AppCard>
      {kyc.required && <KycBanner kyc={kyc} />}
      {restrictions.map((text, index) => (
        <AppCard key={index} fill="warning-soft" edge="warning">
          <Row gap={10} align="start">
            <Icon icon={WarningIcon} size={22} color="warning" />
            <Text lineHeight={1.6}>{text}</Text>
          </Row>
        </AppCard>
      ))}
    </Column>
  )
}
