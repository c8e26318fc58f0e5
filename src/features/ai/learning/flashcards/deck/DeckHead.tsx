/*
 * Draws the card at the top of a deck: pills for its source, pages and languages, then the
 * progress counts, then a line on how the cards were checked. Each part is left out when its data
 * is missing, and the counts also need the 'progress' feature. Labels of languages and states come
 * from the tool's config, so the deck itself holds just their keys.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { FlashcardToolConfig } from '../../records/flashcard-config.ts'
import { cardVerificationText, type FlashcardDeck, type FlashcardVerification } from '../../records/flashcard-deck.ts'

interface DeckHeadProps {
  deck: FlashcardDeck
  config: FlashcardToolConfig
  /**
   * Null leaves out the quality line. With 0 rejected cards the line is a success; any other
   * number makes it a warning.
   */
  verification: FlashcardVerification | null
}

/** Where the cards come from, how well they are known, and how they were checked. */
export function DeckHead({ deck, config, verification }: DeckHeadProps) {
  const copyText = useCopyText()
  const { sourceLabel, frontLanguage, backLanguage } = deck
  const pages = pagesText(deck, copyText)
  // Both languages must be known for the pill to appear; a deck with just one of them shows none.
  const languages =
    frontLanguage && backLanguage && [frontLanguage, backLanguage].map((key) => optionLabel(config.languages, key))
  return (
    <AppCard padding={16}>
      <Column gap={12}>
        <Row wrap gap={6}>
          {sourceLabel && <TonePill label={wrapLtrRuns(sourceLabel)} tone="accent" />}
          {pages && <TonePill label={pages} tone="info" />}
          {languages && <TonePill label={languages.join('، ')} tone="info" />}
        </Row>
        {config.features.has('progress') && <DeckProgressView deck={deck} config={config} />}
        {verification && (
          <ToneLine
            icon={verification.rejected === 0 ? SuccessIcon : WarningIcon}
            tone={verification.rejected === 0 ? 'success' : 'warning'}
            data-testid="deck-quality"
          >
            {cardVerificationText(verification)}
          </ToneLine>
        )}
      </Column>
    </AppCard>
  )
}

/**
 * Without a first page there is no text, even if a last one is known. From 3 with null or 3 as the
 * end comes one page, 3; from 3 with 7 comes the range 3 to 7.
 */
function pagesText({ pageStart, pageEnd }: FlashcardDeck, copyText: CopyText): string | undefined {
  if (pageStart === null) return undefined
  if (pageEnd === null || pageEnd === pageStart) return copyText('صفحهٔ {n}', { n: pageStart })
  return copyText('صفحهٔ {a} تا {b}', { a: pageStart, b: pageEnd })
}

function DeckProgressView({ deck: { progress }, config }: Pick<DeckHeadProps, 'deck' | 'config'>) {
  const copyText = useCopyText()
  // The key does double duty: it finds the label among the config's states and the count in the
  // deck's progress, so it must be the same in both. An empty tone leaves the number in its usual
  // colour.
  const stateFact = (key: 'new' | 'learning' | 'review' | 'mastered', tone = '') => {
    return { key, label: optionLabel(config.states, key), count: progress[key], tone }
  }
  // The order is that of the grid. With three columns the first row holds total, new and learning,
  // the second review, mastered and due. What is due has its own count, `dueToday`, and is
  // coloured only when it is above 0.
  const facts = [
    { key: 'total', label: copyText('کارت'), count: progress.total, tone: '' },
    stateFact('new'),
    stateFact('learning'),
    stateFact('review'),
    stateFact('mastered', 'success'),
    {
      key: 'due',
      label: copyText('برای مرور امروز'),
      count: progress.dueToday,
      tone: progress.dueToday > 0 ? 'accent' : '',
    },
  ]
  return (
    <div data-testid="deck-progress">
      <EqualColumns columns={() => 3} gap={8}>
        {facts.map(({ key, label, count, tone }) => (
          <Column key={key} gap={2} align="center" data-testid={`fact-${key}`}>
            <Text type="heading-4" tabular style={tone ? { color: toneColors(tone).foreground } : undefined}>
              {count}
            </Text>
            <Text type="body-3" color="text-muted" align="center">
              {label}
            </Text>
          </Column>
        ))}
      </EqualColumns>
    </div>
  )
}
