import { MessageSquareText } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BoltIcon, RefundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'

const steps = [
  { icon: BoltIcon, text: 'شماره بلافاصله پس از پرداخت آماده می‌شود و در همین برنامه آن را می‌بینید.' },
  { icon: MessageSquareText, text: 'کد تأیید به‌محض رسیدن، خودکار روی صفحهٔ شماره نمایش داده می‌شود.' },
  { icon: RefundIcon, text: 'اگر شماره تحویل نشود یا در مهلت تعیین‌شده کدی نرسد، مبلغ خودکار بازگردانده می‌شود.' },
]

export function HowItWorksBox() {
  const copyText = useCopyText()
  return (
    <Column gap={8}>
      <Text type="heading-6" weight={700}>
        {copyText('چطور کار می‌کند؟')}
      </Text>
      {steps.map(({ icon, text }) => (
        <Row key={text} gap={12}>
          <IconBadge icon={icon} size={32} background="accent-soft" />
          <Text type="body-3" style={{ flex: 1 }}>
            {copyText(text)}
          </Text>
        </Row>
      ))}
    </Column>
  )
}
