import { readDouble } from '#core/api/json.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatCreditsRoundDown, formatWholeNumberText } from '#ui/format/numbers.ts'
import { useNow } from '#ui/format/use-now.ts'
import {
  AiIcon,
  BagIcon,
  ClockIcon,
  CrownIcon,
  ExpiredIcon,
  GiftIcon,
  Icon,
  type IconDrawing,
  ReservedIcon,
} from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiCreditBalance } from '../account/ai-account-summary.ts'
import styles from './AiCreditsPanel.module.css'
import { creditExpiryText } from './credit-expiry.ts'

const isPositive = (amount: string | null) => (readDouble(amount ?? '') ?? 0) > 0

/** What the user can spend, and what it is made of. */
export function AiCreditsPanel({ credits }: { credits: AiCreditBalance }) {
  const copyText = useCopyText()
  const now = useNow()
  const { expiresNextAt, expiresNextAmount } = credits
  const expiry =
    expiresNextAt && expiresNextAmount && isPositive(expiresNextAmount)
      ? creditExpiryText(expiresNextAmount, expiresNextAt, now)
      : undefined
  return (
    <GlowCard glow={1} radius="calc(var(--radius-xl) + 4px)" padding={{ x: 16, top: 16, bottom: 12 }}>
      <Row gap={8}>
        <Column grow align="start">
          <Row gap={4} className={styles.name}>
            <Icon icon={AiIcon} size={13} color="readable-accent" />
            <Text type="label-3" weight={700} color="text">
              {copyText('اعتبار هوش مصنوعی')}
            </Text>
          </Row>
          <Text type="body-3" style={{ marginBlockStart: 12 }}>
            {copyText('اعتبار قابل استفاده')}
          </Text>
          <Row gap={8} align="baseline" className={styles.total}>
            <FitText type="heading-1" weight={900} lineHeight={1.2} data-testid="ai-credits-total">
              {credits.totalLabel}
            </FitText>
            <Text type="heading-6" color="text-secondary" style={{ flex: 'none' }}>
              {copyText('اعتبار')}
            </Text>
          </Row>
        </Column>
        <ArtImage artKey="ai_credit" size={104} />
      </Row>
      <div className={styles.parts}>
        <CreditPart icon={CrownIcon} label={copyText('اشتراک')} amount={credits.subscription} />
        <CreditPart icon={BagIcon} label={copyText('خریداری‌شده')} amount={credits.purchased} />
        <CreditPart icon={GiftIcon} label={copyText('هدیه')} amount={credits.promotional} />
      </div>
      {isPositive(credits.reserved) && (
        <Row gap={4} padding={{ top: 8 }}>
          <Icon icon={ReservedIcon} size={15} color="text-secondary" />
          <Text type="body-3">
            {copyText('رزروشده برای درخواست‌های در جریان: {n} اعتبار', {
              n: formatWholeNumberText(credits.reserved, { roundUp: true }),
            })}
          </Text>
        </Row>
      )}
      {expiry && (
        <Row gap={4} padding={{ top: 8 }}>
          <Icon
            icon={expiry.isOver ? ExpiredIcon : ClockIcon}
            size={15}
            color={expiry.isOver ? 'text-muted' : 'warning'}
          />
          <Text type="body-3" color={expiry.isOver ? 'text-muted' : 'warning'}>
            {expiry.text}
          </Text>
        </Row>
      )}
    </GlowCard>
  )
}

function CreditPart({ icon, label, amount }: { icon: IconDrawing; label: string; amount: string }) {
  return (
    <div className={styles.part}>
      <Row gap={4}>
        <Icon icon={icon} size={13} color="readable-accent" />
        <FitText type="label-3">{label}</FitText>
      </Row>
      <FitText type="heading-6" weight={800}>
        {formatCreditsRoundDown(amount)}
      </FitText>
    </div>
  )
}
