/*
 * Offers what a finished deck allows: reviewing it, printing it, adding cards, making a quiz and
 * reviewing one topic. The tool's config and the contents of the deck decide which of these
 * appear. Presses go to the deck's state or to the review and export helpers. The name of the
 * running action in `state.actions` comes back to mark the matching button as busy and to hold
 * back others, so these names must agree with those the work is started under.
 */
import { Frown, Repeat } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon, DocumentIcon, HelpIcon, type IconDrawing, LayersIcon, PlayIcon, TagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { FlashcardDeck } from '../../records/flashcard-deck.ts'
import type { FlashcardDeckState } from '../flashcard-deck-state.ts'
import { openReview, reviewAction } from '../review/begin-review.ts'
import { chooseTopic } from './choose-topic.tsx'
import { exportDeck } from './export-deck.ts'

interface DeckStepsProps {
  deck: FlashcardDeck
  state: FlashcardDeckState
}

/** What can be done with a finished deck. */
export function DeckSteps({ deck, state }: DeckStepsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config } = useNotifierState(state)
  const { action, isRun } = useNotifierState(state.actions)
  const { features, exports } = config
  // True for whatever is going on, be it a tool run or a plain call such as saving a card. `isRun`
  // tells the two apart: a review may still be opened during a run, but not during a plain call,
  // while export waits for both.
  const isBusy = action !== undefined
  // Taken from the counts and not from `deck.cards`, which an answer may bring incomplete. Export
  // looks at the cards themselves instead.
  const hasCards = deck.progress.total > 0
  // The same wishes name the action and open the review, so the button shows as loading just for
  // the review it starts.
  const wishes = { kind: 'deck', deckId: deck.id }
  return (
    <>
      {hasCards && features.has('review_scheduler') && (
        <AppButton
          haptic
          icon={PlayIcon}
          label={optionLabel(config.reviewKinds, 'deck', copyText('مرور این دسته'))}
          loading={action === reviewAction(wishes)}
          onPress={isBusy && !isRun ? undefined : () => void openReview(navigator, state, wishes)}
          data-testid="deck-review"
        />
      )}
      {deck.cards.length > 0 && exports && (
        <AppButton
          variant="secondary"
          icon={DocumentIcon}
          label={copyText('دریافت PDF برای چاپ')}
          onPress={isBusy ? undefined : () => void exportDeck(state, deck)}
          data-testid="deck-export"
        />
      )}
      {hasAction(config, 'add') && (
        <Row wrap gap={8} data-testid="deck-actions">
          <ActionChip
            icon={AddIcon}
            label={optionLabel(config.actions, 'add', copyText('افزودن کارت'))}
            disabled={isBusy}
            busy={action === 'add'}
            onPress={() => void state.addCards()}
            data-testid="chip-add"
          />
        </Row>
      )}
      {hasCards && <QuizChips deck={deck} state={state} />}
      {deck.topics.length > 1 && features.has('review_scheduler') && <TopicChips deck={deck} state={state} />}
    </>
  )
}

/**
 * For filters that come from the config; a key without an entry here gets the layers icon.
 */
const filterIcons = new Map<string, IconDrawing>([
  ['difficult', Frown],
  ['missed', Repeat],
  ['topic', TagIcon],
])

/** Quizzes from some of the cards. */
function QuizChips({ deck, state }: DeckStepsProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // A deck without topics loses the 'topic' filter, as its chooser would have nothing to list. If
  // that was the sole filter, the whole section disappears.
  const filters = config.quizDeckFilters.filter(({ key }) => key !== 'topic' || deck.topics.length > 0)
  if (!config.features.has('quiz_integration') || filters.length === 0) return null
  // The 'topic' filter first asks which one, and leaving the sheet without a choice starts no
  // quiz. Others go straight on: 'difficult' calls `makeQuiz` with no topic. While that runs, its
  // action is 'quiz:difficult', the name that the chip compares with.
  const start = async (filter: string) => {
    const topic = filter === 'topic' ? await chooseTopic(state.container, deck.topics) : undefined
    if (filter !== 'topic' || topic !== undefined) await state.makeQuiz(deck, filter, topic)
  }
  return (
    <Column gap={8}>
      <IconTitleRow icon={HelpIcon} title={copyText('ساخت آزمون از کارت‌ها')} />
      <Row wrap gap={8} data-testid="deck-quiz">
        {filters.map(({ key, label }) => (
          <ActionChip
            key={key}
            icon={filterIcons.get(key) ?? LayersIcon}
            label={label}
            disabled={action !== undefined}
            busy={action === `quiz:${key}`}
            onPress={() => void start(key)}
            data-testid={`chip-quiz:${key}`}
          />
        ))}
      </Row>
    </Column>
  )
}

/** Reviews of what belongs to one topic. */
function TopicChips({ deck, state }: DeckStepsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // As with the review of the whole deck, a tool run leaves these chips usable, while other work
  // disables them.
  const { action, isRun } = useNotifierState(state.actions)
  return (
    <Column gap={8}>
      <IconTitleRow icon={TagIcon} title={copyText('مرور یک مبحث')} />
      <Row wrap gap={8}>
        {deck.topics.map(({ topic, label, total }) => {
          // The topic's key goes into the wishes; its label is for reading only. A topic with 12
          // cards shows its label followed by (12).
          const wishes = { kind: 'topic', deckId: deck.id, topic }
          return (
            <ActionChip
              key={topic}
              icon={PlayIcon}
              label={wrapLtrRuns(`${label} (${total})`)}
              disabled={action !== undefined && !isRun}
              busy={action === reviewAction(wishes)}
              onPress={() => void openReview(navigator, state, wishes)}
              data-testid={`topic-${topic}`}
            />
          )
        })}
      </Row>
    </Column>
  )
}
