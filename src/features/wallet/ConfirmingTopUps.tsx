import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { paymentLocation } from '#features/payments/locations.ts'
import { ClockIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { useConfirmingTopUps } from './confirming-top-ups.ts'

/** Money that is on its way into the wallet. */
export function ConfirmingTopUps() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { value: topUps = [] } = useConfirmingTopUps()
  if (topUps.length === 0) return null
  return (
    <Column gap={8} padding={{ top: 12 }}>
      {topUps.map(({ id, amount }) => (
        <AppCard key={id} padding={0}>
          <ActionRow
            data-testid="wallet-confirming"
            title={copyText('در حال بررسی پرداخت')}
            subtitle={copyText('شارژ کیف پول')}
            leading={<IconBadge icon={ClockIcon} size={40} color="warning" background="warning-soft" />}
            trailing={<MoneyText money={amount} type="heading-6" weight={800} />}
            onPress={opening(navigator, paymentLocation(id))}
          />
        </AppCard>
      ))}
    </Column>
  )
}
