/*
 * Shows the amount to pay and how long the price still holds. Once time is up, the line below the
 * amount turns to the danger colour, changes its icon and asks the buyer to get a new price.
 */
import type { Money } from '#core/api/money.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatCountdown } from '#ui/format/clock.ts'
import { ExpiredIcon, Icon, TimerIcon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

/**
 * The seconds are multiplied by 1000 for formatCountdown, so 90 seconds are passed as 90000.
 * Tabular digits keep the line from shifting as it counts.
 */
export function QuoteTotal({ total, secondsLeft }: { total: Money; secondsLeft: number }) {
  const copyText = useCopyText()
  // Compares with exactly 0, so the caller must pass a count that stops there and does not go
  // below it.
  const isExpired = secondsLeft === 0
  return (
    <GlowCard glow={1} data-testid="quote-total">
      <Column gap={8}>
        <Row gap={8} wrap>
          <Icon icon={WalletIcon} size={22} color="readable-accent" />
          <Text weight={800}>{copyText('مبلغ قابل پرداخت')}</Text>
          <Column grow="6rem">
            <MoneyText money={total} type="heading-3" weight={900} color="readable-accent" align="end" />
          </Column>
        </Row>
        <Row gap={6} style={{ color: isExpired ? 'var(--color-danger)' : 'var(--color-text-secondary)' }}>
          <Icon icon={isExpired ? ExpiredIcon : TimerIcon} size={16} />
          <Text type="body-3" color="inherit" tabular>
            {isExpired
              ? copyText('اعتبار این قیمت تمام شد. دوباره قیمت بگیرید.')
              : copyText('این قیمت تا {time} دیگر معتبر است.', { time: formatCountdown(secondsLeft * 1000) })}
          </Text>
        </Row>
      </Column>
    </GlowCard>
  )
}
