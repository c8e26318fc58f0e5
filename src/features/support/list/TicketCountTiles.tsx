/*
 * Draws one tile with label and count for each entry of ticketFilterChoices, in that order. It
 * holds no state: counts and status come in as props, and a press only reports its key, so glow
 * and selection move once the parent passes a new status.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type TicketFilter, type TicketStatusCounts, ticketFilterChoices } from './ticket-filters.ts'

interface TicketCountTilesProps {
  counts: TicketStatusCounts
  status: TicketFilter
  /**
   * Called for the selected tile, too. The toolbar hands the key to toggleStatus, where a second
   * press on 'closed' leads back to 'all'.
   */
  onChoose: (status: TicketFilter) => void
}

/** How many tickets there are in each state; a press shows only those. */
export function TicketCountTiles({ counts, status, onChoose }: TicketCountTilesProps) {
  const copyText = useCopyText()
  return (
    <EqualColumns columns={() => ticketFilterChoices.length} gap={8}>
      {ticketFilterChoices.map(([key, label]) => (
        <GlowCard
          key={key}
          data-testid={`support-count-${key}`}
          radius={18}
          padding={{ x: 6, y: 12 }}
          glow={status === key ? 1 : 0}
          label={`${copyText(label)}: ${counts[key]}`}
          selected={status === key}
          onPress={() => onChoose(key)}
        >
          <FitText type="label-3" weight={800} align="center">
            {copyText(label)}
          </FitText>
          <Text type="heading-4" weight={900} align="center" tabular>
            {counts[key]}
          </Text>
        </GlowCard>
      ))}
    </EqualColumns>
  )
}
