/*
 * Lays out a grid of cards that each open a route. The caller decides which doors there are and in
 * what order; this code only draws them and wires the press to the navigator.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { HubPicture } from './HubPicture.tsx'
import styles from './hub.module.css'

export interface GamingDoor {
  /**
   * Must be unique among the doors: it is the React key and also the end of the card's test id.
   */
  readonly key: string
  /**
   * Passed through `copyText` when drawn, as is the subtitle, so both are given as they stand in
   * the source.
   */
  readonly title: string
  readonly subtitle: string
  readonly icon: IconDrawing
  readonly route: string
  /**
   * May be left out; `HubPicture` gets the icon along with it.
   */
  readonly picture?: string | null
}

/** The ways into the parts of the shop for gamers. */
export function GamingDoorGrid({ doors }: { doors: readonly GamingDoor[] }) {
  return (
    <div className={styles.doors}>
      <div className={styles.grid}>
        {doors.map((door) => (
          <Door key={door.key} door={door} />
        ))}
      </div>
    </div>
  )
}

function Door({ door: { key, title, subtitle, icon, route, picture } }: { door: GamingDoor }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const name = copyText(title)
  return (
    <GlowCard data-testid={`gaming-door-${key}`} padding={14} onPress={opening(navigator, route)}>
      <div className={styles.door}>
        <HubPicture url={picture} icon={icon} size={52} />
        <Column style={{ minInlineSize: 0 }}>
          <Text type="heading-6" weight={800} lines={1}>
            {name}
          </Text>
          <Text type="body-3" lines={1}>
            {copyText(subtitle)}
          </Text>
        </Column>
      </div>
    </GlowCard>
  )
}
