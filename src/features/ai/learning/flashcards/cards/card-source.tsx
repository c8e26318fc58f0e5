/*
 * Opens a sheet with the quote that a card was made from and, where it is known, the page. It also
 * records with the repository that the source was opened, under the event the caller names.
 * Recording and showing start side by side, so a slow or refused record does not hold up the
 * quote.
 */
import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Flashcard } from '../../records/flashcard-deck.ts'
import { flashcardRepositoryProvider } from '../../records/flashcard-repository.ts'
import { StudyRichText } from '../../text/StudyRichText.tsx'

/** Shows the sentence that a card was made from. */
export function showCardSource(
  container: Container,
  card: Flashcard,
  event: 'source_viewed' | 'review_source_opened' = 'source_viewed',
) {
  void container.read(flashcardRepositoryProvider).recordCardEvent(card.id, event).catch(unlessRefused)
  void showUserSheet(container, { title: copyText('منبع کارت'), build: () => <CardSource {...card} /> })
}

/**
 * Without a quote the card stays empty. The page line depends on null alone, so a page of 0 would
 * still show.
 */
function CardSource({ sourceQuote, sourcePage }: Flashcard) {
  const copyText = useCopyText()
  return (
    <Column gap={8} data-testid="card-source">
      <AppCard padding={16}>
        <StudyRichText text={sourceQuote ?? ''} lineHeight={1.9} />
      </AppCard>
      {sourcePage !== null && (
        <Text type="body-3" color="text-muted">
          {copyText('صفحهٔ {n}', { n: sourcePage })}
        </Text>
      )}
    </Column>
  )
}
