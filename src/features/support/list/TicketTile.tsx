/*
 * Draws one ticket as a pressable card with topic icon, number, status, subject, snippet and date.
 * The unread count drives several things together: the glow, the weight of the subject, the pill
 * and the last part of the card's label. Topic and status get their icons from the lookups in
 * support-icons, which have a fallback, so a value they don't know still draws.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliDate, formatLocalTime } from '#ui/format/dates.ts'
import { ClockIcon } from '#ui/icons.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ToneChip, TonePill } from '#ui/rows/ToneChip.tsx'
import { ChevronBadge } from '#ui/surfaces/ChevronBadge.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { IconLine } from '#ui/text/IconLine.tsx'
import { Text } from '#ui/text/Text.tsx'
import { iconForTicketStatus, MessageIcon, topicVisualFor } from '../support-icons.ts'
import type { SupportTicket } from '../ticket.ts'
import styles from './TicketTile.module.css'

/** A ticket as a row of the list. It glows while there is something new in it. */
export function TicketTile({ ticket, onPress }: { ticket: SupportTicket; onPress: () => void }) {
  const copyText = useCopyText()
  // Changes only sizes here: the badge is 56 instead of 48, the chevron 38 instead of 32, and the
  // subject takes the larger heading.
  const isWide = useIsWide()
  const { id, subject, status, statusLabel, unread, snippet } = ticket
  // A ticket without a last message is dated by its creation.
  const date = ticket.lastMessageAt ?? ticket.createdAt
  // False when nothing is unread: filter(Boolean) then drops it from the label, and no pill is
  // drawn. With 2 unread messages it is the number 2 followed by the Persian words, used in both
  // places.
  const news = unread > 0 && `${unread}${copyText(' پیام تازه')}`
  return (
    <GlowCard
      data-testid={`ticket-${id}`}
      padding={14}
      glow={unread > 0 ? 1 : 0}
      label={[subject, statusLabel, news].filter(Boolean).join('، ')}
      onPress={onPress}
    >
      <div className={styles.tile}>
        <div className={styles.icon}>
          <IconBadge icon={topicVisualFor(ticket.category).icon} size={isWide ? 56 : 48} />
        </div>
        <FitText type="label-3" color="text-muted" mono dir="ltr" align="end">
          {`#${id}`}
        </FitText>
        <ToneChip compact label={statusLabel} tone={ticket.statusTone} icon={iconForTicketStatus(status)} />
        <Text
          type={isWide ? 'heading-5' : 'heading-6'}
          weight={unread > 0 ? 900 : 800}
          lines={2}
          className={styles.subject}
        >
          {wrapLtrRuns(subject)}
        </Text>
        <div className={styles.lines}>
          {snippet && (
            <IconLine icon={MessageIcon} color="text-secondary">
              {snippet}
            </IconLine>
          )}
          <div className={styles.date}>
            <IconLine icon={ClockIcon} iconColor="text-muted" dir="ltr">
              {`${formatJalaliDate(date)}  ${formatLocalTime(date)}`}
            </IconLine>
            {news && <TonePill label={news} tone="accent" />}
          </div>
        </div>
        <div className={styles.chevron}>
          <ChevronBadge size={isWide ? 38 : 32} />
        </div>
      </div>
    </GlowCard>
  )
}
