/*
 * Lays out a deck from top to bottom: its head, its progress or failure, the steps it allows, and
 * its cards. The deck comes in as a prop, while config, verification and the last run come from
 * the state, so a change to either redraws the page. A deck that is still being made also mounts a
 * part that keeps rereading it.
 */
import { useEffect } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiErrorCard } from '#features/ai/hub/access/AiErrorCard.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { LayersIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type FlashcardDeck, flashcardFailureText, isDeckPending, isDeckReady } from '../../records/flashcard-deck.ts'
import { deckProvider, followDeck } from '../decks.ts'
import type { FlashcardDeckState } from '../flashcard-deck-state.ts'
import { DeckHead } from './DeckHead.tsx'
import { DeckSteps } from './DeckSteps.tsx'
import { FlashcardView } from './FlashcardView.tsx'

interface DeckViewProps {
  tool: AiToolDefinition
  state: FlashcardDeckState
  deck: FlashcardDeck
}

/**
 * The verification of the last run wins over the one stored with the deck, which serves when the
 * state has none. The footer asks about the last run and stays away while an action is going on.
 * Cards that are there already show even before the deck is ready, but the note that it has none
 * waits until it is, since an unfinished deck may still get some.
 */
export function DeckView({ tool, state, deck }: DeckViewProps) {
  const copyText = useCopyText()
  const { config, verification, run } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { cards } = deck
  return (
    <Column gap={16}>
      <DeckHead deck={deck} config={config} verification={verification ?? deck.verification} />
      {isDeckPending(deck) && <PendingDeck id={deck.id} />}
      {deck.status === 'failed' && <AiErrorCard message={copyText(flashcardFailureText(deck.failureCode))} />}
      {isDeckReady(deck) && <DeckSteps deck={deck} state={state} />}
      {run && action === undefined && <RunFooter tool={tool} run={run} question={copyText('این کارت‌ها مفید بودند؟')} />}
      {(isDeckReady(deck) || cards.length > 0) && (
        <IconTitleRow icon={LayersIcon} title={copyText('کارت‌ها ({n})', { n: cards.length })} />
      )}
      {isDeckReady(deck) && cards.length === 0 && (
        <Text color="text-muted" align="center" onPage style={{ paddingBlock: 20 }}>
          {copyText('این دسته کارتی ندارد.')}
        </Text>
      )}
      <InSteps by={3}>
        {cards.map((card) => (
          <FlashcardView key={card.id} card={card} deck={deck} state={state} />
        ))}
      </InSteps>
    </Column>
  )
}

function PendingDeck({ id }: { id: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  // `followDeck` gives back the function that stops it, which React calls when this part leaves
  // the page or the id changes. As it is mounted only for a pending deck, rereading ends with
  // that.
  useEffect(() => followDeck(container, id), [container, id])
  return (
    <Column gap={8}>
      <ProgressCard label={copyText('دسته در حال ساخت است…')} />
      <AppButton
        variant="ghost"
        icon={RetryIcon}
        label={copyText('تازه کردن')}
        onPress={() => container.invalidate(deckProvider(id))}
        data-testid="deck-refresh"
      />
    </Column>
  )
}
