import { ThumbsDown, ThumbsUp } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { StatusChip } from '#features/market/parts/StatusChip.tsx'
import type { MarketReview } from '#features/market/records/market-review.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { Icon, ReplyIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './replies.module.css'

interface SellerReviewCardProps {
  review: MarketReview
  /** Only while it has no reply. */
  onReply: (() => void) | undefined
}

export function SellerReviewCard({ review, onReply }: SellerReviewCardProps) {
  const copyText = useCopyText()
  const { id, positive, body, reply, at, order, status } = review
  const color = positive ? 'success' : 'danger'
  return (
    <AppCard padding={16} data-testid={`review-${id}`}>
      <Row gap={8} wrap>
        <Icon
          icon={positive ? ThumbsUp : ThumbsDown}
          size={20}
          color={color}
          label={copyText(positive ? 'مثبت' : 'منفی')}
        />
        <Text type="heading-6" color={color} style={{ flex: '1 0 auto' }}>
          {copyText(positive ? 'راضی' : 'ناراضی')}
        </Text>
        {status && <StatusChip status={status} compact />}
        <Text type="body-3">{formatJalaliLongDate(at)}</Text>
      </Row>
      {body?.trim() && <Text style={{ marginBlockStart: 8, whiteSpace: 'pre-line' }}>{body}</Text>}
      <Row padding={{ top: 4 }}>
        {order && <MonoCopyText text={order} type="body-3" color="text-muted" />}
        {onReply && (
          <div className={styles.reply}>
            <AppButton variant="ghost" fullWidth={false} icon={ReplyIcon} label={copyText('پاسخ')} onPress={onReply} />
          </div>
        )}
      </Row>
      {reply?.trim() && (
        <div className={styles.words}>
          <Text type="label-3" color="text-secondary">
            {copyText('پاسخ شما')}
          </Text>
          <Text style={{ marginBlockStart: 4 }}>{reply}</Text>
        </div>
      )}
    </AppCard>
  )
}
