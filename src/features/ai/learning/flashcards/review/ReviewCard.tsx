/*
 * Shows the front of the current card with the position in the review, and beneath it, once
 * revealed, the back with its extras. What is open is read from the shared review state, so the
 * button in the screen's footer and the chips here act on the same flags. Scrolling follows along:
 * a new card brings its top into view, a revealed answer its back. The explanation, the source and
 * the speech are offered where the card or the tool has them.
 */
import { useEffect, useRef } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolErrorCard } from '#features/ai/hub/access/ToolErrorCard.tsx'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { BookIcon, InfoIcon, SoundOnIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Flashcard } from '../../records/flashcard-deck.ts'
import { StudyLine } from '../../text/StudyLine.tsx'
import { CardFaceText } from '../cards/CardFaceText.tsx'
import { showCardSource } from '../cards/card-source.tsx'
import type { CardSpeech } from '../cards/card-speech.tsx'
import type { FlashcardReviewState } from './flashcard-review-state.ts'
import styles from './ReviewCard.module.css'

interface ReviewCardProps {
  tool: AiToolDefinition
  /**
   * Shared with the screen: the footer reveals and rates through it, while this card reads the
   * flags and asks for the explanation.
   */
  state: FlashcardReviewState
  card: Flashcard
  /** Of all cards of the review. */
  count: number
}

/** The card that is being reviewed, and how far the review is. */
export function ReviewCard({ tool, state, card, count }: ReviewCardProps) {
  const copyText = useCopyText()
  // The index counts from zero, so the label adds one while the bar shows what is already behind
  // the user. For the third of 10 cards the index is 2: the label says 3 of 10 and the bar stands
  // at 2 / 10 = 0.2.
  const { index, isRevealed, showsExplanation } = useNotifierState(state)
  const top = useRef<HTMLDivElement>(null)
  const back = useRef<HTMLDivElement>(null)
  // Runs once per mount, which means once per card, since the screen keys this component by the
  // card's id. Otherwise the page could stay scrolled down at the ratings of the card before.
  useEffect(() => reveal(top.current, 'start'), [])
  // The back is rendered only when revealed, so its ref is empty until then; the effect runs after
  // that render, when the element exists. The next card starts unrevealed and nothing scrolls
  // here.
  useEffect(() => {
    if (isRevealed) reveal(back.current, 'nearest')
  }, [isRevealed])
  // A front of more than 30 characters gets the smaller heading: 30 still shows large, 31 doesn't.
  // The explanation chip needs an explanation that isn't null and gives way to the text once
  // pressed.
  const { front, frontLanguage, backLanguage, topic, stateLabel } = card
  return (
    <Column gap={16} data-testid={`review-card-${card.id}`}>
      <Column ref={top} gap={8} style={{ scrollMarginBlock: 16 }}>
        <Row gap={8}>
          <Text weight={700} onPage data-testid="review-position">
            {copyText('{n} از {m}', { n: index + 1, m: count })}
          </Text>
          <Text type="body-3" color="text-muted" onPage lines={1} style={{ flex: 1, minInlineSize: 0 }}>
            {topic && wrapLtrRuns(topic)}
          </Text>
          {stateLabel && <TonePill label={stateLabel} tone="info" />}
        </Row>
        <ProgressBar label={copyText('مرور')} share={index / count} track="border" />
      </Column>
      <AppCard padding={20} data-testid="review-front">
        <div className={styles.front}>
          <CardFaceText
            text={front}
            language={frontLanguage}
            type={front.length > 30 ? 'heading-4' : 'heading-2'}
            lineHeight={1.8}
            align="center"
          />
        </div>
      </AppCard>
      {isRevealed && (
        <Column ref={back} gap={16} style={{ scrollMarginBlock: 16 }}>
          <AppCard padding={16} fill="accent-soft" edge="accent" data-testid="review-back">
            <div className={styles.back}>
              <CardFaceText text={card.back} language={backLanguage} type="body-1" lineHeight={1.9} align="center" />
            </div>
          </AppCard>
          {showsExplanation && (
            <StudyLine icon={InfoIcon} tone="accent" text={card.explanation} data-testid="review-explanation" />
          )}
          <Row wrap gap={8}>
            {card.explanation !== null && !showsExplanation && (
              <ActionChip
                icon={InfoIcon}
                label={copyText('توضیح بیشتر')}
                onPress={() => state.explain()}
                data-testid="review-explain"
              />
            )}
            {card.sourceQuote !== null && (
              <ActionChip
                icon={BookIcon}
                label={copyText('مشاهدهٔ منبع')}
                onPress={() => showCardSource(state.container, card, 'review_source_opened')}
                data-testid="review-source"
              />
            )}
            {state.speech.isOffered && <SpeakChip speech={state.speech} card={card} />}
          </Row>
        </Column>
      )}
      <ToolErrorCard slug={tool.slug} actions={state.actions} />
    </Column>
  )
}

/**
 * A component of its own because it subscribes to the speech notifier, and a hook can't be called
 * conditionally in the card, which shows this chip only where speech is offered.
 */
function SpeakChip({ speech, card }: { speech: CardSpeech; card: Flashcard }) {
  const copyText = useCopyText()
  // Any running speech action disables the chip, but it looks busy only when the action carries
  // this card's id.
  const { action } = useNotifierState(speech)
  return (
    <ActionChip
      icon={SoundOnIcon}
      label={copyText('خواندن کارت')}
      disabled={action !== undefined}
      busy={action === card.id}
      onPress={() => void speech.listen(card)}
      data-testid="review-speak"
    />
  )
}
