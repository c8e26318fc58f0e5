/*
 * Shows the announcements that have not been dismissed, one card each. Dismissed ids live in
 * component state only, and the list from the parent stays untouched.
 */
import { useState } from 'react'
import type { Announcement } from '#core/config/app-config.ts'
import { AnnouncementCard } from './AnnouncementCard.tsx'
import styles from './AnnouncementCarousel.module.css'

/** What the shop has to tell. A dismissed announcement is back with the next start. */
export function AnnouncementCarousel({ announcements }: { announcements: readonly Announcement[] }) {
  // Ids and not positions, so a changed list cannot hide the wrong card.
  const [dismissed, setDismissed] = useState<readonly number[]>([])
  const shown = announcements.filter(({ id }) => !dismissed.includes(id))
  // Without this an empty strip would stay on the page after the last card is closed.
  if (shown.length === 0) return null
  return (
    <div className={styles.strip}>
      {shown.map((announcement) => (
        <AnnouncementCard
          key={announcement.id}
          announcement={announcement}
          onDismiss={() => setDismissed([...dismissed, announcement.id])}
        />
      ))}
    </div>
  )
}
