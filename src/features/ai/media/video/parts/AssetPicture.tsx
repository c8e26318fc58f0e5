import { useRef, useState } from 'react'
import { useAttachmentPicture } from '#ui/attachments/use-attachment-picture.ts'
import { useNearScreen } from '#ui/effects/use-near-screen.ts'
import { FilmIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
import styles from './AssetPicture.module.css'

interface AssetPictureProps {
  /** Names the picture for good: its address is another one in each answer. */
  id: string
  url: string | null | undefined
  /** Stands in for a picture that is missing. */
  icon?: IconDrawing
  fit?: 'cover' | 'contain'
}

/** A picture of the user's own, as large as its place. It stays on the phone only as long as they are signed in. */
export function AssetPicture({ url, icon = FilmIcon, ...picture }: AssetPictureProps) {
  return (
    <span className={styles.place}>
      {url ? <Loaded key={picture.id} {...picture} url={url} icon={icon} /> : <Icon icon={icon} color="text-muted" />}
    </span>
  )
}

function Loaded({ id, url, icon, fit = 'cover' }: AssetPictureProps & { url: string; icon: IconDrawing }) {
  const place = useRef<HTMLSpanElement>(null)
  const [attachment] = useState({ id: `video/${id}/picture`, path: url, name: 'picture', size: 0, mimeType: '' })
  const { source, isFailed } = useAttachmentPicture(attachment, useNearScreen(place))
  return (
    <span ref={place} className={source || isFailed ? styles.place : styles.awaited}>
      {source && <img src={source} alt="" className={styles.picture} style={{ objectFit: fit }} draggable={false} />}
      {isFailed && <Icon icon={icon} color="text-muted" />}
    </span>
  )
}
