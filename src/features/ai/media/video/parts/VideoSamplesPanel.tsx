import { WandSparkles } from 'lucide-react'
import { useState } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { FilmIcon, Icon, PlayIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InlineVideoPlayer } from '#ui/media/InlineVideoPlayer.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VideoSample, VideoSamples } from '../video-tool-config.ts'
import styles from './VideoSamplesPanel.module.css'

interface VideoSamplesPanelProps {
  samples: VideoSamples
  /** Leads to a video of the user's own. */
  onMake: () => void
}

/** What the tool can do. One sample plays at a time. */
export function VideoSamplesPanel({ samples: { title, lead, items }, onMake }: VideoSamplesPanelProps) {
  const copyText = useCopyText()
  const [playing, setPlaying] = useState<string>()
  return (
    <Column gap={12} data-testid="video-samples">
      <Column gap={4}>
        <Text as="h2" type="heading-4" onPage>
          {title || copyText('نمونه ویدئوهای ساخته‌شده با هوش مصنوعی')}
        </Text>
        {lead && (
          <Text color="text-secondary" lineHeight={1.7} onPage>
            {wrapLtrRuns(lead)}
          </Text>
        )}
      </Column>
      {items.map((sample) => (
        <SampleCard
          key={sample.key}
          sample={sample}
          isPlaying={sample.key === playing}
          onPlay={() => setPlaying(sample.key)}
        />
      ))}
      <AppButton
        icon={WandSparkles}
        label={copyText('ساخت ویدئوی خودم')}
        onPress={onMake}
        data-testid="video-samples-make"
      />
    </Column>
  )
}

interface SampleCardProps {
  sample: VideoSample
  isPlaying: boolean
  onPlay: () => void
}

function SampleCard({ sample, isPlaying, onPlay }: SampleCardProps) {
  const { key, title, video, poster, duration, width, height } = sample
  const aspect = width >= 1 && height >= 1 ? width / height : 16 / 9
  const picture = <RemoteImage url={poster} width="100%" height="100%" radius={0} fallbackIcon={FilmIcon} />
  return (
    <AppCard padding={0} onPress={isPlaying ? undefined : onPlay} data-testid={`video-sample-${key}`}>
      <div className={styles.frame} style={{ aspectRatio: aspect }}>
        {isPlaying ? (
          <InlineVideoPlayer source={video} placeholder={picture} />
        ) : (
          <>
            {picture}
            <span className={styles.play}>
              <Icon icon={PlayIcon} size={32} color="white" />
            </span>
            {duration && (
              <span className={styles.duration} dir="ltr">
                {duration}
              </span>
            )}
          </>
        )}
      </div>
      <Column padding={{ x: 14, y: 10 }}>
        <Text type="heading-6">{title}</Text>
      </Column>
    </AppCard>
  )
}
