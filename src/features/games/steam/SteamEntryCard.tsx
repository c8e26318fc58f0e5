/*
 * Draws a pressable card with an icon, a title, a subtitle and a chevron. It keeps no state: the
 * texts, the press handler and the test id come from the caller.
 */
import type { IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ChevronBadge } from '#ui/surfaces/ChevronBadge.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'

interface SteamEntryCardProps {
  icon: IconDrawing
  title: string
  subtitle: string
  onPress: () => void
  'data-testid': string
}

/** The way to one of the things that the Steam store does. */
export function SteamEntryCard({ icon, title, subtitle, onPress, 'data-testid': testId }: SteamEntryCardProps) {
  // The column grows into the width that the icon and the chevron leave, which keeps the chevron
  // at the far edge however short the texts are.
  return (
    <GlowCard data-testid={testId} glow={0.5} onPress={onPress}>
      <Row gap={12}>
        <IconBadge icon={icon} size={52} />
        <Column grow>
          <Text type="heading-5" weight={800}>
            {title}
          </Text>
          <Text type="body-3" lineHeight={1.6}>
            {subtitle}
          </Text>
        </Column>
        <ChevronBadge />
      </Row>
    </GlowCard>
  )
}
