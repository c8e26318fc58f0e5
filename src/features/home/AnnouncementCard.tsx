/*
 * Shows one announcement as a coloured card with an optional picture, a title, a message and a
 * close button. Pressing the card leads to its route or web page, while closing is left to the
 * parent through onDismiss. It keeps no state of its own.
 */
import type { Announcement } from '#core/config/app-config.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { CloseIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AnnouncementCarousel.module.css'

interface AnnouncementCardProps {
  announcement: Announcement
  onDismiss: () => void
}

/**
 * Maps priorities to the names of colour tones. Any priority not listed falls back to 'accent' in
 * the card.
 */
const tones = new Map([
  ['critical', 'danger'],
  ['warning', 'warning'],
])

export function AnnouncementCard({ announcement, onDismiss }: AnnouncementCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { priority, title, message, imageUrl, ctaRoute, ctaUrl } = announcement
  const { foreground, background } = toneColors(tones.get(priority) ?? 'accent')
  // Given to the card only if there is a route or a URL; otherwise the card gets no press handler.
  const open = () => {
    // A route inside the app wins if both are set, and the URL is then ignored.
    if (ctaRoute) navigateTo(navigator, ctaRoute)
    else if (ctaUrl) void openInAppBrowser(ctaUrl)
  }
  return (
    <Pressable
      className={styles.card}
      style={{ background }}
      label={`${title}، ${message}`}
      onPress={ctaRoute || ctaUrl ? open : undefined}
    >
      {imageUrl && <RemoteImage url={imageUrl} width={64} height={64} />}
      <Column grow gap={2}>
        <Text type="heading-6" weight={800} lines={2} style={{ color: foreground }}>
          {title}
        </Text>
        <Text type="body-3" color="text" lines={4}>
          {message}
        </Text>
      </Column>
      <span className={styles.close}>
        <IconButton icon={CloseIcon} size={18} color="text-muted" label={copyText('بستن')} onPress={onDismiss} />
      </span>
    </Pressable>
  )
}
