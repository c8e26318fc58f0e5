/*
 * Lets the user pick a status from chips in a popover at the filter button, waits for the choice
 * and applies it to the list's state.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { Row } from '#ui/layout/Row.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { type TicketFilter, ticketFilterChoices } from './ticket-filters.ts'
import type { TicketListState } from './ticket-list-state.ts'

/** Offers the states under their button; one choice closes it. */
export async function openTicketFilter(anchor: Element, tickets: TicketListState) {
  const { status } = tickets.state
  const chosen = await showAnchoredPopover<TicketFilter>({
    anchor,
    title: copyText('وضعیت تیکت'),
    build: (close) => (
      <Row wrap gap={8}>
        {ticketFilterChoices.map(([key, label]) => (
          <SelectChip
            key={key}
            data-testid={`support-filter-${key}`}
            label={copyText(label)}
            selected={status === key}
            onPress={() => close(key)}
          />
        ))}
      </Row>
    ),
  })
  // Closing without a choice changes nothing. The current status must be skipped as well, since
  // toggleStatus would turn a repeated 'closed' into 'all'.
  if (chosen && chosen !== status) tickets.toggleStatus(chosen)
}
