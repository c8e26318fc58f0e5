/*
 * Asks the buyer whether they were satisfied with a purchase, with room for an optional comment,
 * and submits both as a review. The exported function opens the sheet, and the form inside it
 * draws its values from a review state that also receives the close function.
 */
import { ThumbsDown, ThumbsUp } from 'lucide-react'
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { OrderReviewState } from './order-review-state.ts'

/** Asks what the buyer thinks of the seller. */
export const showOrderReview = (container: Container, orderId: string) =>
  showUserSheet(container, {
    title: copyText('نظر شما دربارهٔ این خرید'),
    // Unlike a sheet that returns a value, this one closes without a result, so callers learn
    // nothing about whether a review was sent.
    build: (close) => <OrderReviewSheet orderId={orderId} close={close} />,
  })

/**
 * The order's id is all the form needs; it shows no details of the order.
 */
function OrderReviewSheet({ orderId, close }: { orderId: string; close: () => void }) {
  const copyText = useCopyText()
  const container = useContainer()
  // The opinion is the one required answer: until one is chosen, the submit button has no press
  // handler. The comment may stay empty and is limited to 1500 characters by its field.
  const [{ opinion, comment, sending }, review] = useNotifier(() => new OrderReviewState(container, orderId, close))
  return (
    <Column gap={12}>
      <SegmentedChoice
        name="review"
        items={[
          { value: 'satisfied', label: copyText('راضی بودم'), icon: ThumbsUp },
          { value: 'unsatisfied', label: copyText('راضی نبودم'), icon: ThumbsDown },
        ]}
        selected={opinion}
        onSelect={(chosen) => review.choose(chosen)}
      />
      <AppTextField
        label={copyText('توضیح (اختیاری)')}
        value={comment}
        onChange={(text) => review.setComment(text)}
        keepsDigits
        maxLines={4}
        maxLength={1500}
      />
      <AppButton
        label={copyText('ثبت نظر')}
        loading={sending}
        onPress={opinion ? () => void review.submit() : undefined}
      />
    </Column>
  )
}
