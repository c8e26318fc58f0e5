import { useCopyText } from '#core/theme/copy-text.ts'
import { formatCountdown } from '#ui/format/clock.ts'
import { Icon, SuccessIcon, TimerIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface RateLimitBannerProps {
  scope: string | null | undefined
  secondsLeft: number
}

/** Says why no code can be had now, and when the next one can. */
export function RateLimitBanner({ scope, secondsLeft }: RateLimitBannerProps) {
  const copyText = useCopyText()
  const isOver = secondsLeft === 0
  const title =
    scope === 'network'
      ? copyText('ارسال کد از این شبکه موقتاً متوقف است')
      : copyText('ارسال کد به این شماره موقتاً متوقف است')
  return (
    <AppCard
      padding={14}
      radius={16}
      fill={isOver ? 'success-soft' : 'warning-soft'}
      edge={isOver ? 'success' : 'warning'}
    >
      <Row gap={12} align="start">
        <Icon icon={isOver ? SuccessIcon : TimerIcon} color={isOver ? 'success' : 'warning'} />
        <Column grow gap={4}>
          <Text role="status" weight={700}>
            {isOver ? copyText('حالا می‌توانید کد بگیرید') : title}
          </Text>
          <Text type="body-3" lineHeight={1.7}>
            {isOver ? (
              copyText('دکمهٔ «دریافت کد تأیید» را بزنید.')
            ) : (
              <>
                {copyText('برای امنیت حساب‌ها، تعداد کدهای هر ساعت محدود است. کد بعدی را می‌توانید ')}
                <Text inline dir="ltr" type="body-3" weight={700} tabular color="text">
                  {formatCountdown(secondsLeft * 1000)}
                </Text>
                {copyText(' دیگر بگیرید.')}
              </>
            )}
          </Text>
        </Column>
      </Row>
    </AppCard>
  )
}
