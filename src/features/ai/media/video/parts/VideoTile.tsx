import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { useNow } from '#ui/format/use-now.ts'
import { Icon, PlayIcon } from '#ui/icons.tsx'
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
      <AssetPicture id={thumbnail?.id || id} url={thumbnail?.url} />
      {isPlayable(generation) && (
        <span className={styles.play}>
          <Icon icon={PlayIcon} size={22} />
        </span>
      )}
      {(isActive(generation) || isExpired) && (
        <span className={styles.veil} data-testid={isExpired ? `video-expired-${id}` : `video-stage-${id}`}>
          <Text type="label-2" color="white" align="center">
            {isExpired ? expiredStatusText(generation) : statusText(generation)}
          </Text>
        </span>
      )}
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
