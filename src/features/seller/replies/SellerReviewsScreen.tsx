import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { skeletonReviews } from '#features/market/records/sample-trades.ts'
import { StarIcon } from '#ui/icons.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { openReviewReplySheet } from './ReviewReplySheet.tsx'
import { repliesRepositoryProvider } from './replies-repository.ts'
import { SellerReviewCard } from './SellerReviewCard.tsx'

/** What buyers say about the store. */
export function SellerReviewsScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const repository = useWatch(repliesRepositoryProvider)
  const list = usePagedList((page) => repository.fetchSellerReviews(page), { keyOf: ({ id }) => id?.toString() })

  const reply = (review: (typeof list.state.items)[number]) =>
    openReviewReplySheet(container, review, () => void list.reload())

  return (
    <SellerPageScaffold title={copyText('نظرات خریداران')} scrolls={false}>
      <PagedListView
        list={list}
        renderItem={(review) => (
          <SellerReviewCard
            review={review}
            onReply={review.canReply && review.id !== null ? () => void reply(review) : undefined}
          />
        )}
        placeholders={skeletonReviews}
        empty={
          <EmptyState
            title={copyText('هنوز نظری ثبت نشده است')}
            message={copyText('خریداران پس از دریافت سفارش می‌توانند نظرشان را بنویسند.')}
            icon={StarIcon}
          />
        }
      />
    </SellerPageScaffold>
  )
}
