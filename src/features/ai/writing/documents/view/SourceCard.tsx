/*
 * Draws the card of one numbered source: its title, a line of facts, pills for its kind, the
 * places that cite it and a button that opens it. `factsOf` builds the line of facts, and the card
 * leaves the line out when that comes back empty. The card carries its number in `data-source`, by
 * which `useSourceJump` finds it to scroll there.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { NumberBadge } from '#features/ai/hub/result/NumberBadge.tsx'
import { isOpenableSourceUrl, openExternalUrl } from '#platform/external-browser.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { alongText, OpenOutsideIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { inOneLine } from '#ui/text/in-one-line.ts'
import { Text } from '#ui/text/Text.tsx'
import type { CitationSource } from '../records/written-document.ts'
import styles from './SourceCard.module.css'

/**
 * Made once for the module, so the icon keeps one identity across renders.
 */
const OpenSourceIcon = alongText(OpenOutsideIcon)

/**
 * When not highlighted, the attribute gets `undefined` and is left out. With `false`, React would
 * write data-highlighted="false", which a bare attribute selector still matches.
 */
export function SourceCard({ source, highlighted }: { source: CitationSource; highlighted: boolean }) {
  const copyText = useCopyText()
  // `cited` and `citedIn` are read separately: the first mutes the badge and adds the pill for a
  // source without a citation, the second fills the line of places if it has entries. The button
  // depends on `isOpenableSourceUrl`, so a URL that it refuses leaves a card without one.
  const { number, title, typeLabel, opinion, cited, citedIn, url } = source
  const facts = factsOf(source, copyText)
  return (
    <div className={styles.card} data-source={number} data-highlighted={highlighted || undefined}>
      <NumberBadge number={number} muted={!cited} />
      <Column grow gap={6}>
        <Text type="heading-6" lineHeight={1.6}>
          <bdi>{title}</bdi>
        </Text>
        {facts && (
          <Text type="body-3" color="text-secondary" lineHeight={1.7}>
            {facts}
          </Text>
        )}
        <Row wrap gap={6}>
          {typeLabel && <TonePill label={typeLabel} tone="neutral" />}
          {opinion && <TonePill label={copyText('دیدگاه')} tone="warning" />}
          {!cited && <TonePill label={copyText('بررسی‌شده، بدون ارجاع')} tone="neutral" />}
        </Row>
        {citedIn.length > 0 && (
          <Text type="body-3" color="text-muted" lineHeight={1.7}>
            {copyText('در: {s}', { s: wrapLtrRuns(citedIn.join('، ')) })}
          </Text>
        )}
      </Column>
      {isOpenableSourceUrl(url) && (
        <IconButton
          icon={OpenSourceIcon}
          size={20}
          color="readable-accent"
          label={copyText('باز کردن منبع')}
          onPress={() => void openExternalUrl(url)}
        />
      )}
    </div>
  )
}

/**
 * Joins what is known of a source into one line. The domain stands in for a missing publisher, and
 * an author equal to the publisher is not repeated: publisher "A", author "A" and no dates give
 * just "A".
 */
function factsOf(source: CitationSource, copyText: CopyText): string {
  const { publisher, domain, author, publishedAt, retrievedAt } = source
  const facts = [
    publisher ?? domain,
    author !== publisher && author,
    publishedAt && inOneLine(copyText('تاریخ انتشار: {d}', { d: publishedAt })),
    retrievedAt && inOneLine(copyText('بازیابی: {d}', { d: retrievedAt })),
  ]
  // `flatMap` drops the missing facts and wraps the others in one pass. Each fact is wrapped
  // before joining, so a left-to-right run cannot reach across the dash into the next fact.
  return facts.flatMap((fact) => (fact ? wrapLtrRuns(fact) : [])).join(' — ')
}
