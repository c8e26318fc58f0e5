import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { isZeroAmount } from '#ui/format/money.ts'
import { AddIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { WalletSummary } from './wallet-summary.ts'

interface WalletBalanceCardProps {
  wallet: WalletSummary
  onTopUp: () => void
  onContactSupport: () => void
}

export function WalletBalanceCard({ wallet, onTopUp, onContactSupport }: WalletBalanceCardProps) {
  const copyText = useCopyText()
  const isActive = wallet.status === 'active'
  return (
    <AppCard radius="var(--radius-xl)">
      <Row gap={12}>
        <Column grow gap={4}>
          <Text color="text-secondary">{copyText('موجودی قابل استفاده')}</Text>
          <MoneyText money={wallet.available} type="heading-1" weight={800} />
          {!isZeroAmount(wallet.reserved) && (
            <Row gap={4}>
              <Text type="body-3">{copyText('در انتظار تسویه: ')}</Text>
              <MoneyText money={wallet.reserved} type="body-3" />
            </Row>
          )}
        </Column>
        <ArtImage artKey="wallet" size={76} />
      </Row>
      {!isActive && (
        <Column gap={12} padding={{ top: 8 }}>
          <Text color="warning">{copyText('کیف پول شما فعلاً غیرفعال است. با پشتیبانی تماس بگیرید.')}</Text>
          <AppButton variant="secondary" label={copyText('تماس با پشتیبانی')} onPress={onContactSupport} />
        </Column>
      )}
      {isActive && wallet.topUpEnabled && (
        <Column padding={{ top: 16 }}>
          <AppButton label={copyText('شارژ کیف پول')} icon={AddIcon} onPress={onTopUp} data-testid="wallet-top-up" />
        </Column>
      )}
    </AppCard>
  )
}
