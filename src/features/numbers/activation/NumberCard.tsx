/*
 * Shows the rented number large and ready to copy, and below it the number without its dial code
 * when there is one. While the number is usable the card is raised and glows, and a hint tells the
 * user where to enter it. Afterwards the number stays and can still be copied, only faded.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { NumberActivation } from '../number-activation.ts'
import { CopyBox } from './CopyBox.tsx'

interface NumberCardProps {
  activation: NumberActivation
  /**
   * Passed apart from the activation because the caller has already made sure that it is there.
   */
  phoneNumber: string
}

/** The number, to be copied into the other application's form. */
export function NumberCard({ activation, phoneNumber }: NumberCardProps) {
  const copyText = useCopyText()
  const { isTerminal, isCancelling, service } = activation
  // A running cancellation already counts as inactive, before the activation becomes terminal, so
  // that nobody is told to go and use the number.
  const isActive = !isTerminal && !isCancelling
  // Without a local number the whole row is left out.
  const localNumber = NumberActivation.localNumber(activation)
  return (
    <AppCard radius="var(--radius-xl)" {...(isActive && { fill: 'raised', glow: 0.35 })}>
      <Column gap={8}>
        <Text color="text-secondary">{copyText('شمارهٔ شما')}</Text>
        <CopyBox
          data-testid="phone-number"
          value={phoneNumber}
          label={`${copyText('شماره ')}${phoneNumber}${copyText('، برای کپی لمس کنید')}`}
          copiedMessage={copyText('شماره کپی شد')}
          faded={!isActive}
        />
        {localNumber && (
          <Row gap={8} wrap>
            <Text type="body-3">{copyText('بدون پیش‌شماره:')}</Text>
            <MonoCopyText
              text={localNumber}
              copyable
              weight={600}
              copiedMessage={copyText('شماره بدون پیش‌شماره کپی شد')}
            />
          </Row>
        )}
        {isActive && (
          <Text type="body-3">
            {copyText('این شماره را در ')}
            {service ?? copyText('برنامهٔ موردنظر')}
            {copyText(' وارد کنید و درخواست کد بدهید؛ کد همین‌جا نمایش داده می‌شود.')}
          </Text>
        )}
      </Column>
    </AppCard>
  )
}
