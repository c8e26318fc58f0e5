import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CardIcon } from '#ui/icons.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiPurchaseItem } from './ai-purchase-item.ts'
import { AiPurchaseState } from './ai-purchase-state.ts'

interface AiPurchaseSheetProps {
  item: AiPurchaseItem
  /** Gets the id of the new order. */
  finish: (orderId: string) => void
}

export function AiPurchaseSheet({ item, finish }: AiPurchaseSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ busy }, purchase] = useNotifier(() => new AiPurchaseState(container, item, finish))
  return (
    <>
      <Text type="body-1" color="text-secondary">
        {item.subtitle}
      </Text>
      {item.note && (
        <div style={{ marginBlockStart: 12 }}>
          <CalloutCard tone="info" message={item.note} data-testid="ai-purchase-note" />
        </div>
      )}
      <Divider space={[10, 10]} />
      <LabelValueRow label={copyText('مبلغ قابل پرداخت')}>
        <MoneyText money={item.price} type="heading-3" color="readable-accent" />
      </LabelValueRow>
      <div style={{ marginBlockStart: 20 }}>
        <AppButton
          data-testid="ai-purchase-order"
          label={copyText('ثبت سفارش و پرداخت')}
          icon={CardIcon}
          loading={busy}
          haptic
          onPress={() => void purchase.checkout()}
        />
      </div>
    </>
  )
}
