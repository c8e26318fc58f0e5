import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { useNow } from '#ui/format/use-now.ts'
import { DangerIcon, Icon, PlayIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirection } from '#ui/text/text-direction.ts'
import { expiredStatusText, isActive, isPlayable, statusText, type VideoGeneration } from '../video-generation.ts'
import { AssetPicture } from './AssetPicture.tsx'
import styles from './VideoTile.module.css'

interface VideoTileProps {
  generation: VideoGeneration
  onOpen: (generation: VideoGeneration) => void
  'data-testid'?: string
}

/** One of the user's videos, as large as its place. */
export function VideoTile({ generation, onOpen, 'data-testid': testId }: VideoTileProps) {
  const copyText = useCopyText()
  const now = useNow()
  const { id, thumbnail, toolLabel, createdAt, status, isExpired } = generation
  const title = generation.prompt?.trim() || toolLabel
  const isFailed = status === 'failed'
  const kind = isExpired ? expiredStatusText(generation) : isFailed ? copyText('ناموفق') : toolLabel
  const facts = [kind !== title && kind, createdAt && relativeTimeText(createdAt, now)]
  return (
    <Pressable
      className={styles.tile}
      disabled={isExpired}
      onPress={() => onOpen(generation)}
      data-testid={testId ?? `video-card-${id}`}
    >
      {thumbnail?.url ? (
        <AssetPicture id={thumbnail.id || id} url={thumbnail.url} />
      ) : (
        <span className={styles.blank} data-failed={isFailed || undefined} />
      )}
      <State generation={generation} />
      <span className={styles.words}>
        <Text type="label-2" color="white" lines={2} dir={detectTextDirection(title)}>
          {title}
        </Text>
        <Text type="label-3" lines={1} className={isFailed ? styles.failed : styles.facts}>
          {facts.filter(Boolean).join('، ')}
        </Text>
      </span>
    </Pressable>
  )
}

/** In the middle of the picture. */
function State({ generation }: Pick<VideoTileProps, 'generation'>) {
  const { id, thumbnail, status, isExpired } = generation
  if (isPlayable(generation)) {
    return (
      <span className={styles.play}>
        <Icon icon={PlayIcon} size={22} />
      </span>
    )
  }
  const isInWork = isActive(generation)
  return (
    <span
      className={thumbnail?.url ? `${styles.state} ${styles.veil}` : styles.state}
      data-testid={isExpired ? `video-expired-${id}` : `video-stage-${id}`}
    >
      {isInWork && <Spinner size={28} stroke={2.4} color="white" />}
      {status === 'failed' && !isExpired && <Icon icon={DangerIcon} size={28} color="white" />}
      {(isInWork || isExpired) && (
        <Text type="label-2" color="white" align="center">
          {isExpired ? expiredStatusText(generation) : statusText(generation)}
        </Text>
      )}
    </span>
  )
}
