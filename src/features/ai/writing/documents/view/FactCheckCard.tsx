/*
 * Shows the verdict on one claim and, below it, the evidence for, the evidence against and what
 * remains uncertain. The assessment is looked up once, and the tone found colours the card, its
 * edge, the icon and the label alike.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, toneIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CitedText, FactCheck } from '../records/article-content.ts'
import { CitedParagraph } from './CitedParagraph.tsx'
import { BulletRow, TitledInfoCard } from './TitledInfoCard.tsx'

/**
 * Stands in for each assessment that the map below does not hold, so an unknown value reads as
 * undecided instead of breaking the card. `as const` keeps the tone a literal type, which the
 * names built from it, such as `info-soft`, rely on.
 */
const unclear = { label: 'شواهد کافی برای داوری نیست', tone: 'info' } as const

const assessments = new Map([
  ['supported', { label: 'شواهد ادعا را تأیید می‌کند', tone: 'success' } as const],
  ['contradicted', { label: 'شواهد ادعا را رد می‌کند', tone: 'danger' } as const],
  ['mixed', { label: 'شواهد ضدونقیض است', tone: 'warning' } as const],
])

/** Weighs one claim against what the sources say. */
export function FactCheckCard({ factCheck }: { factCheck: FactCheck }) {
  const copyText = useCopyText()
  // Uncertainties are plain strings, so they are given empty `cites` below to fit `Evidence`; they
  // then show without marks.
  const { claim, assessment, evidenceFor, evidenceAgainst, uncertainties } = factCheck
  const { label, tone } = assessments.get(assessment) ?? unclear
  return (
    <TitledInfoCard title={copyText('راستی‌آزمایی')} fill={`${tone}-soft`} edge={tone} data-testid="fact-check">
      <Text lineHeight={1.8}>{copyText('ادعا: {c}', { c: wrapLtrRuns(claim) })}</Text>
      <Row gap={8}>
        <Icon icon={toneIcon(tone)} size={18} color={tone} />
        <Text type="label-1" color={tone} data-testid="fact-check-assessment">
          {copyText(label)}
        </Text>
      </Row>
      <Evidence title={copyText('شواهد موافق')} items={evidenceFor} />
      <Evidence title={copyText('شواهد مخالف')} items={evidenceAgainst} />
      <Evidence title={copyText('ابهام‌ها')} items={uncertainties.map((text) => ({ text, cites: [] }))} />
    </TitledInfoCard>
  )
}

/**
 * An empty list leaves out its heading too, so a claim with no opposing evidence has no bare
 * title.
 */
function Evidence({ title, items }: { title: string; items: readonly CitedText[] }) {
  if (items.length === 0) return null
  return (
    <Column gap={4}>
      <Text type="heading-6">{title}</Text>
      {items.map((item, index) => (
        <BulletRow key={index}>
          <CitedParagraph type="body-2">{item}</CitedParagraph>
        </BulletRow>
      ))}
    </Column>
  )
}
