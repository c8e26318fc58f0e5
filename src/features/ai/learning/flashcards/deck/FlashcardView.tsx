/*
 * Shows one card with front, back and explanation, and a menu of what can be done to it. The menu
 * is put together from the tool's config and the card's own data, and its entries call the deck's
 * state, which does the work. Two notifiers are watched for progress: the deck's actions and the
 * speech, which has actions of its own. Whichever of them is busy with this card turns its menu
 * into a spinner.
 */
import { Scissors } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { BookIcon, DeleteIcon, EditIcon, InfoIcon, RetryIcon, SoundOnIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Flashcard, FlashcardDeck } from '../../records/flashcard-deck.ts'
import { StudyLine } from '../../text/StudyLine.tsx'
import { CardFaceText } from '../cards/CardFaceText.tsx'
import { showCardSource } from '../cards/card-source.tsx'
import { cardAction, type FlashcardDeckState } from '../flashcard-deck-state.ts'
import { cardLanguages } from './card-languages.ts'
import { editCard } from './edit-card.tsx'

interface FlashcardViewProps {
  card: Flashcard
  deck: FlashcardDeck
  state: FlashcardDeckState
}

/** Both sides of a card. */
export function FlashcardView({ card, deck, state }: FlashcardViewProps) {
  const copyText = useCopyText()
  const { typeLabel, stateLabel, topic, isUnverified } = card
  const languages = cardLanguages(card, deck)
  // Missing facts and the `false` of a verified card are filtered out before joining, so no stray
  // commas are left. A card with a type and a topic but no state label gives two parts and one
  // comma.
  const facts = [typeLabel, stateLabel, topic, isUnverified && copyText('بررسی‌نشده')]
  return (
    <AppCard padding={{ start: 16, end: 16, top: 4, bottom: 16 }} data-testid={`card-${card.id}`}>
      <Column gap={12}>
        <Row gap={8} style={{ minBlockSize: 48, marginBlockEnd: -8 }}>
          <Text type="body-3" color="text-muted" lines={1} style={{ flex: 1, minInlineSize: 0 }}>
            {wrapLtrRuns(facts.filter(Boolean).join('، '))}
          </Text>
          <CardMenu card={card} deck={deck} state={state} />
        </Row>
        <CardFaceText text={card.front} language={languages.front} weight={700} lineHeight={1.8} />
        <Divider />
        <CardFaceText text={card.back} language={languages.back} lineHeight={1.8} />
        <StudyLine icon={InfoIcon} tone="accent" text={card.explanation} />
      </Column>
    </AppCard>
  )
}

/**
 * One menu for each card, though all of them share the deck's single action. Work on another card
 * therefore disables this menu without a spinner.
 */
function CardMenu({ card, deck, state }: FlashcardViewProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { speech } = state
  // The speech uses the bare card id as its action, whereas the deck's actions use `cardAction`;
  // the two must not be compared with each other's names.
  const spoken = useNotifierState(speech).action
  if (action === cardAction(card) || spoken === card.id) {
    return (
      <Row flush="end" justify="center" style={{ inlineSize: 48 }}>
        <Spinner size={16} stroke={2} />
      </Row>
    )
  }
  // Needs the action, the feature and a card that has no explanation yet, so the entry goes away
  // once one has been written.
  const offersExplanation =
    hasAction(config, 'explain') && config.features.has('explanation') && card.explanation === null
  // Each mode becomes an entry of its own. Without the 'regenerate' action the list is empty and
  // adds nothing to the menu.
  const modes = hasAction(config, 'regenerate') ? config.regenerateModes : []
  return (
    <Row flush="end">
      <ActionMenuButton
        label={copyText('گزینه‌ها')}
        disabled={action !== undefined}
        data-testid={`card-menu-${card.id}`}
        actions={[
          {
            label: copyText('ویرایش'),
            icon: EditIcon,
            // The editor gets the languages worked out as for the faces above, so a side is typed
            // in the language it is shown in.
            onPress: () => void editCard(state, card, cardLanguages(card, deck)),
            'data-testid': 'card-edit',
          },
          ...modes.map(({ key, label }) => ({
            label,
            icon: RetryIcon,
            // The key is sent to the tool as the mode; the label is only what the user reads.
            onPress: () => void state.regenerateCard(card, key),
            'data-testid': `card-mode:${key}`,
          })),
          hasAction(config, 'split') && {
            label: optionLabel(config.actions, 'split', copyText('تقسیم به چند کارت')),
            icon: Scissors,
            onPress: () => void state.splitCard(card),
            'data-testid': 'card-split',
          },
          offersExplanation && {
            label: optionLabel(config.actions, 'explain', copyText('توضیح بیشتر')),
            icon: InfoIcon,
            onPress: () => void state.explainCard(card),
            'data-testid': 'card-explain',
          },
          card.sourceQuote !== null && {
            label: copyText('مشاهدهٔ منبع'),
            icon: BookIcon,
            // Leaves the event at its default, 'source_viewed'. The entry exists only for a card
            // with a quote, so the sheet has something to show.
            onPress: () => showCardSource(state.container, card),
            'data-testid': 'card-open-source',
          },
          speech.isOffered && {
            label: copyText('خواندن کارت'),
            icon: SoundOnIcon,
            onPress: spoken === undefined ? () => void speech.listen(card) : undefined,
            'data-testid': 'card-speak',
          },
          {
            label: copyText('حذف'),
            icon: DeleteIcon,
            danger: true,
            // No question is asked here, as `deleteCard` brings its own. The entry before this one
            // has no handler while the speech is busy with another card, since `listen` takes one
            // at a time.
            onPress: () => void state.deleteCard(card),
            'data-testid': 'card-delete',
          },
        ]}
      />
    </Row>
  )
}
