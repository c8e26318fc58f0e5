import { useEffect } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { paymentLocation } from '#features/payments/locations.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { ClockIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { useConfirmingTopUps } from '../confirming-top-ups.ts'

/** Whoever misses the last top-up learns first that it is on its way, before paying again. */
export function ConfirmingTopUpFirst({ onGoOn }: { onGoOn: () => void }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { loading, value = [] } = useConfirmingTopUps()
  const [topUp] = value
  const isNone = !loading && !topUp
  useEffect(() => {
    if (isNone) onGoOn()
  }, [isNone, onGoOn])
  return (
    <PageFrame
      title={copyText('شارژ کیف پول')}
      footer={
        topUp && (
          <AppButton
            variant="secondary"
            data-testid="top-up-another"
            label={copyText('یک شارژ دیگر')}
            onPress={onGoOn}
          />
        )
      }
    >
      <Column grow justify="center" align="center">
        {topUp ? (
          <EmptyState
            primary
            data-testid="top-up-confirming"
            icon={ClockIcon}
            title={copyText('در حال بررسی پرداخت')}
            message={copyText(
              'شارژ قبلی شما ({amount}) پرداخت شده و منتظر تأیید بانک است. برای همان شارژ دوباره پرداخت نکنید.',
              { amount: `${topUp.amount.formatted} ${topUp.amount.unit}` },
            )}
            actionLabel={copyText('مشاهدهٔ پرداخت')}
            onAction={() => navigator.replaceTop(paymentLocation(topUp.id))}
          />
        ) : (
          <Spinner size={36} />
        )}
      </Column>
    </PageFrame>
  )
}
