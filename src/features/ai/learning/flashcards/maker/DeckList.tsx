/*
 * Lists the user's decks and lets each be opened or reviewed straight from its row. DeckList
 * handles the loading, failed and empty cases through AsyncValueView and hands the decks to
 * DeckRow in steps of four. A row follows two notifiers, the maker state for the config and its
 * actions for what is running. From these it decides whether its review button is there, turning
 * or blocked. The review shares the maker's actions, so the rows, the form and the daily review
 * see the same running action.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import type { AsyncValue } from '#core/state/container.ts'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { LayersIcon, PlayIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { deckLocation } from '../../locations.ts'
import { deckTitle, type FlashcardDeck, isDeckPending, isDeckReady } from '../../records/flashcard-deck.ts'
import { decksProvider } from '../decks.ts'
import type { FlashcardMakerState } from '../flashcard-maker-state.ts'
import { openReview, reviewAction } from '../review/begin-review.ts'

interface DeckListProps {
  state: FlashcardMakerState
  decks: AsyncValue<{ readonly decks: readonly FlashcardDeck[] }>
}

/** What the user has made before. */
export function DeckList({ state, decks }: DeckListProps) {
  const copyText = useCopyText()
  // Needed for the retry, which invalidates decksProvider, the same provider the maker state
  // invalidates after a run has made a deck.
  const container = useContainer()
  // The function under AsyncValueView receives the loaded value, so decks inside it is the plain
  // list and hides the async prop of the same name.
  return (
    <Column gap={12}>
      <IconTitleRow icon={LayersIcon} title={copyText('دسته‌های من')} />
      <AsyncValueView
        value={decks}
        onRetry={() => container.invalidate(decksProvider)}
        isEmpty={({ decks }) => decks.length === 0}
        empty={
          <Text color="text-muted" align="center" onPage style={{ paddingBlock: 16 }}>
            {copyText('هنوز دسته‌ای نساخته‌اید.')}
          </Text>
        }
      >
        {({ decks }) => (
          <InSteps by={4}>
            {decks.map((deck) => (
              <DeckRow key={deck.id} deck={deck} state={state} />
            ))}
          </InSteps>
        )}
      </AsyncValueView>
    </Column>
  )
}

function DeckRow({ deck, state }: { deck: FlashcardDeck; state: FlashcardMakerState }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config } = useNotifierState(state)
  const { action, isRun } = useNotifierState(state.actions)
  const { total, dueToday } = deck.progress
  // Entries that don't apply are false or empty and are filtered out before joining. A finished
  // deck of 12 cards with 3 due and no source label reads as two facts, 12 cards and 3 for today;
  // with none due only the first remains. The total is shown even when it is 0.
  const facts = [
    copyText('{n} کارت', { n: total }),
    dueToday > 0 && copyText('امروز {n} برای مرور', { n: dueToday }),
    isDeckPending(deck) && copyText('در حال ساخت'),
    deck.sourceLabel,
  ]
  // The same wishes go to reviewAction and to openReview. The deck id in them lets the row
  // recognise its own review among the running actions, so the spinner turns here and not in every
  // row.
  const wishes = { kind: 'deck', deckId: deck.id }
  // A deck still being made or without cards has nothing to review, and the tool must offer
  // scheduled reviews at all. Where one of these fails, the row can still be opened.
  const offersReview = isDeckReady(deck) && total > 0 && config.features.has('review_scheduler')
  // Pressing the card opens the deck, while the button inside it begins a review. The button loses
  // its onPress during another action, except where isRun is set: a run in progress doesn't keep
  // the user from reviewing.
  return (
    <AppCard
      padding={{ start: 16, end: 4, y: 12 }}
      onPress={opening(navigator, deckLocation(deck.id))}
      data-testid={`deck-${deck.id}`}
    >
      <Row gap={12} style={{ minBlockSize: 48 }}>
        <IconBadge icon={LayersIcon} size={40} />
        <Column grow gap={2}>
          <Text type="heading-6" lines={1} lineHeight={1.6}>
            {wrapLtrRuns(deckTitle(deck))}
          </Text>
          <Text type="body-3" color="text-muted" lines={2} lineHeight={1.6}>
            {wrapLtrRuns(facts.filter(Boolean).join('، '))}
          </Text>
        </Column>
        {offersReview &&
          (action === reviewAction(wishes) ? (
            <Row justify="center" style={{ inlineSize: 48 }}>
              <Spinner size={20} stroke={2} />
            </Row>
          ) : (
            <IconButton
              icon={PlayIcon}
              size={20}
              color="readable-accent"
              label={optionLabel(config.reviewKinds, 'deck', copyText('مرور این دسته'))}
              onPress={action === undefined || isRun ? () => void openReview(navigator, state, wishes) : undefined}
              data-testid={`deck-review-${deck.id}`}
            />
          ))}
      </Row>
    </AppCard>
  )
}
