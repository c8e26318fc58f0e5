/*
 * Lists what the buyer must accept before ordering and holds the checkbox for it. The checkbox is
 * controlled: a press calls onAccept, and the tick changes once the new isAccepted comes back.
 * Refused attempts to buy arrive as a rising count, which is handed to the reveal hook attached to
 * the whole section.
 */
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { PsCapacityTerms, PsGame } from './ps-game.ts'

interface PsTermsSectionProps {
  terms: PsGame['terms']
  /** Replace the game's own while a certain capacity is chosen. */
  capacityTerms: PsCapacityTerms | undefined
  isAccepted: boolean
  /**
   * A count, not a flag: a second refusal goes from 1 to 2 and is still a change, where a flag
   * would stay true.
   */
  refusals: number
  onAccept: (isAccepted: boolean) => void
}

export function PsTermsSection({ terms, capacityTerms, isAccepted, refusals, onAccept }: PsTermsSectionProps) {
  // A capacity's items replace the game's entirely; the two lists are never merged. Title and
  // intro stay the game's own.
  const { items } = capacityTerms ?? terms
  const place = useRefusalReveal(refusals)
  // The confirm text falls back with ||, so an empty one on the capacity also yields the game's.
  // The row is a label element, so pressing the text toggles the box too.
  return (
    <div ref={place}>
      <SectionHeader title={terms.title} icon={WarningIcon} />
      <GlowCard edge="warning" data-testid="ps-terms">
        <Column gap={8}>
          {terms.intro && <Text color="text-secondary">{terms.intro}</Text>}
          {items.map(({ title, body }, index) => (
            <Text key={index} as="p">
              {`${index + 1}. `}
              <strong>{title}:</strong> {body}
            </Text>
          ))}
          <Row as="label" gap={12} style={{ minBlockSize: 48, cursor: 'pointer' }}>
            <Checkbox
              data-testid="ps-accept"
              checked={isAccepted}
              onChange={(event) => onAccept(event.currentTarget.checked)}
            />
            <Text weight={700}>{capacityTerms?.confirm || terms.confirm}</Text>
          </Row>
        </Column>
      </GlowCard>
    </div>
  )
}
