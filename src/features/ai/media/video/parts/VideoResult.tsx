import type { ReactNode } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiErrorCard } from '#features/ai/hub/access/AiErrorCard.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { DownloadIcon, Icon, ShareIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { saveVideo, shareVideo } from '../job/result-files.ts'
import type { VideoJob } from '../job/video-job.ts'
import { failureText, isActive, isPlayable, type VideoGeneration } from '../video-generation.ts'
import { expiredVideoText } from '../video-texts.ts'
import { NewVideoButton } from './NewVideoButton.tsx'
import { VideoFrame } from './VideoFrame.tsx'
import { VideoPrompt } from './VideoPrompt.tsx'

interface VideoResultProps {
  job: VideoJob
  generation: VideoGeneration
  /** How far it is, while it is in work. */
  stages: ReactNode
  readyText: string
  saveLabel: string
  onSave?: () => void
  /** More to do with a finished video. */
  children?: ReactNode
}

/** What the user has asked for: the video, or how far it is, or why there is none. */
export function VideoResult(props: VideoResultProps) {
  const { job, generation, stages, readyText, saveLabel, onSave, children } = props
  const copyText = useCopyText()
  const container = useContainer()
  const { action } = useNotifierState(job.actions)
  const { id, credits, video, thumbnail } = generation
  const canAct = action === undefined
  const save = () => {
    onSave?.()
    void job.change('save', () => saveVideo(container, generation))
  }
  const share = () => void job.change('share', () => shareVideo(container, generation))
  const cost = credits !== null && copyText('{n} اعتبار', { n: formatWholeNumberText(credits, { roundUp: true }) })
  return (
    <Column gap={16} data-testid={`video-generation-${id}`}>
      {isPlayable(generation) ? (
        <>
          <VideoFrame video={video} poster={thumbnail} autoplay data-testid={`result-${id}`} />
          <Column gap={6}>
            <Row gap={8} justify="center" role="status">
              <Icon icon={SuccessIcon} size={20} color="success" />
              <Text type="heading-6" color="success" onPage>
                {[readyText, cost].filter(Boolean).join('، ')}
              </Text>
            </Row>
            <VideoPrompt text={generation.prompt} />
          </Column>
          <Row gap={8} wrap>
            <Column grow="9rem">
              <AppButton
                icon={DownloadIcon}
                label={saveLabel}
                loading={action === 'save'}
                onPress={canAct ? save : undefined}
                data-testid="result-save"
              />
            </Column>
            <Column grow="9rem">
              <AppButton
                variant="secondary"
                icon={ShareIcon}
                label={copyText('اشتراک‌گذاری')}
                loading={action === 'share'}
                onPress={canAct ? share : undefined}
                data-testid="result-share"
              />
            </Column>
          </Row>
          {children}
        </>
      ) : (
        <Outcome generation={generation} stages={stages} />
      )}
      <NewVideoButton job={job} isMain={!isPlayable(generation) && !isActive(generation)} />
    </Column>
  )
}

function Outcome({ generation, stages }: Pick<VideoResultProps, 'generation' | 'stages'>) {
  if (isActive(generation)) return <GlowCard glow={0.6}>{stages}</GlowCard>
  const text = generation.status === 'failed' ? failureText(generation) : expiredVideoText()
  return (
    <div data-testid="video-failed">
      <AiErrorCard message={text} tone={generation.status === 'failed' ? 'danger' : 'warning'} />
    </div>
  )
}
