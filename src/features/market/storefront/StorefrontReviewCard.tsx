import { ThumbsDown, ThumbsUp } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { MarketReview } from '../records/market-review.ts'
import styles from './StorefrontReviewCard.module.css'

export function StorefrontReviewCard({ review: { positive, at, body, reply } }: { review: MarketReview }) {
  const copyText = useCopyText()
  return (
    <AppCard padding={16}>
      <Column gap={8}>
        <Row gap={8}>
          <Icon icon={positive ? ThumbsUp : ThumbsDown} size={18} color={positive ? 'success' : 'danger'} />
          <Text type="heading-6" weight={700} style={{ flex: 1 }}>
            {copyText(positive ? 'راضی' : 'ناراضی')}
          </Text>
          {at && (
            <Text type="body-3" color="text-muted">
              {formatJalaliLongDate(at)}
            </Text>
          )}
        </Row>
        {body && <Text>{body}</Text>}
        {reply && (
          <Text type="body-3" className={styles.reply}>
            {`${copyText('پاسخ فروشنده')}: ${reply}`}
          </Text>
        )}
      </Column>
    </AppCard>
  )
}
