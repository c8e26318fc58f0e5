import { Calendar } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { formatJalaliLongDate, formatLocalTime } from '#ui/format/dates.ts'
import { ClockIcon, TagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconLine } from '#ui/text/IconLine.tsx'
import { Text } from '#ui/text/Text.tsx'
import { iconForTicketStatus, topicVisualFor } from '../support-icons.ts'
import type { SupportTicket } from '../ticket.ts'

export function TicketHeaderCard({ ticket }: { ticket: SupportTicket }) {
  const isWide = useIsWide()
  const { id, subject, status, statusLabel, statusTone, category, createdAt } = ticket
  return (
    <GlowCard data-testid="ticket-header" radius={22} glow={0.8}>
      <Row gap={12}>
        <Column grow gap={6} align="start">
          <MonoCopyText text={`#${id}`} color="text-muted" copyable />
          <Text as="h2" type={isWide ? 'heading-4' : 'heading-5'} weight={900} lineHeight={1.5}>
            {wrapLtrRuns(subject)}
          </Text>
          <ToneChip label={statusLabel} tone={statusTone} icon={iconForTicketStatus(status)} />
        </Column>
        <ArtImage artKey={topicVisualFor(category).artKey} size={isWide ? 150 : 96} />
      </Row>
      <Row wrap padding={{ top: 12 }} style={{ gap: '4px 16px' }}>
        <IconLine icon={Calendar} iconSize={15}>
          {formatJalaliLongDate(createdAt)}
        </IconLine>
        <IconLine icon={ClockIcon} iconSize={15}>
          {formatLocalTime(createdAt)}
        </IconLine>
        {category && (
          <IconLine icon={TagIcon} iconSize={15}>
            {category}
          </IconLine>
        )}
      </Row>
    </GlowCard>
  )
}
