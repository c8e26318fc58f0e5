import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import type { MarketReview } from '#features/market/records/market-review.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import { ReviewReplyState } from './review-reply-state.ts'

/** Answers a review, and has the list load again that shows it. */
export const openReviewReplySheet = (container: Container, review: MarketReview, reloadList: () => void) =>
  showUserSheet(container, {
    title: copyText('پاسخ به نظر'),
    build: (close) => <ReviewReplySheet review={review} reloadList={reloadList} close={close} />,
  })

interface ReviewReplySheetProps {
  review: MarketReview
  reloadList: () => void
  close: () => void
}

function ReviewReplySheet({ review, reloadList, close }: ReviewReplySheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ fields, banner, saving }, sheet] = useNotifier(
    () => new ReviewReplyState(container, review.id!, { reloadList, close }),
  )
  return (
    <Column gap={12}>
      {review.body?.trim() && (
        <Text color="text-secondary" lines={6}>
          {review.body}
        </Text>
      )}
      <AppTextField
        data-testid="reply-text"
        label={copyText('پاسخ شما')}
        note={copyText('پاسخ برای همه نمایش داده می‌شود و فقط یک بار ثبت می‌شود.')}
        value={fields.reply}
        onChange={(reply) => sheet.change({ reply })}
        keepsDigits
        minLines={3}
        maxLines={8}
        maxLength={1000}
      />
      <FormErrorBanner message={banner} />
      <AppButton
        data-testid="reply-send"
        label={copyText('ثبت پاسخ')}
        loading={saving}
        onPress={fields.reply.trim() ? () => void sheet.submitReviewReply() : undefined}
      />
    </Column>
  )
}
