/*
 * Shows how far a refund has come, with its amount and, once settled, the wallet balance. The
 * refund's state is reduced to a tone, which colours the icon and the label chip and also decides
 * on the support hint. A missing refund counts as one that is still to come, since NumberOrderBody
 * draws the card for a pending refund too.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, RefundIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { NumberActivation } from '../number-activation.ts'

interface RefundCardProps {
  activation: NumberActivation
  /** The page hears of the money by itself. */
  isFollowing: boolean
}

/** Where the money is on its way back. */
export function RefundCard({ activation, isFollowing }: RefundCardProps) {
  const copyText = useCopyText()
  const { refund, amount, walletBalance } = activation
  const isSettled = refund?.state === 'settled'
  const isMoving = refund?.state === 'in_progress'
  // Settled gives success, in progress or no refund yet gives info. Any other state ends as a
  // warning and brings up the advice to contact support, so a new state lands there until it gets
  // its own case.
  const tone = isSettled ? 'success' : isMoving || !refund ? 'info' : 'warning'
  // The order's amount serves only while there is no refund. Once there is one, its own amount
  // counts, and if that is missing the row is left out instead of showing the order's.
  const shownAmount = refund ? refund.amount : amount
  // The two progress lines exclude each other: one needs a missing refund, the other a refund in
  // progress. Without a refund the wording also depends on isFollowing.
  return (
    <AppCard data-testid="number-refund">
      <Row gap={8}>
        <Icon icon={isSettled ? SuccessIcon : RefundIcon} size={20} color={toneColors(tone).foreground} />
        <Text as="h2" type="heading-6" weight={800} style={{ flex: 1 }}>
          {copyText('بازگشت وجه')}
        </Text>
        {refund?.label && <ToneChip compact tone={tone} label={refund.label} />}
      </Row>
      <Column padding={{ top: 12 }}>
        {shownAmount && (
          <LabelValueRow label={copyText('مبلغ')}>
            <MoneyText money={shownAmount} type="heading-6" weight={800} color={isSettled ? 'success' : 'text'} />
          </LabelValueRow>
        )}
        {isSettled && walletBalance && (
          <LabelValueRow label={copyText('موجودی کیف پول')}>
            <MoneyText money={walletBalance} type="heading-6" />
          </LabelValueRow>
        )}
        {!refund && (
          <ProgressLine isFollowing={isFollowing}>
            {isFollowing
              ? copyText('در حال بازگرداندن مبلغ به کیف پول…')
              : copyText('بازگشت مبلغ در حال انجام است و تا لحظاتی دیگر به کیف پول شما اضافه می‌شود.')}
          </ProgressLine>
        )}
        {isMoving && (
          <ProgressLine isFollowing={isFollowing}>
            {copyText('بازگشت وجه در جریان است؛ نتیجه همین‌جا نمایش داده می‌شود.')}
          </ProgressLine>
        )}
        {tone === 'warning' && (
          <Text type="body-3">{copyText('اگر دربارهٔ بازگشت وجه پرسشی دارید، با پشتیبانی در تماس باشید.')}</Text>
        )}
      </Column>
    </AppCard>
  )
}

/**
 * The spinner turns only while the page is following the refund; otherwise the words stand alone.
 */
const ProgressLine = ({ isFollowing, children }: { isFollowing: boolean; children: string }) => (
  <Row gap={8}>
    {isFollowing && <Spinner size={14} stroke={2} color="text-secondary" />}
    <Text type="body-3" style={{ flex: 1 }}>
      {children}
    </Text>
  </Row>
)
