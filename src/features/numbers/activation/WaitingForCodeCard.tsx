import { MessageSquareText } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './activation.module.css'
import { Working } from './Working.tsx'

export function WaitingForCodeCard() {
  const copyText = useCopyText()
  return (
    <div role="status" className={styles.waiting}>
      <Working icon={MessageSquareText} size={22} />
      <Column grow gap={2}>
        <Text type="heading-6" weight={700}>
          {copyText('منتظر رسیدن کد…')}
        </Text>
        <Text type="body-3">
          {copyText('کد معمولاً ظرف چند دقیقه می‌رسد و بدون نیاز به تازه کردن، همین‌جا ظاهر می‌شود.')}
        </Text>
      </Column>
    </div>
  )
}
