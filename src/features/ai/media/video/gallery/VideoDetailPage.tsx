import { Repeat, Shuffle } from 'lucide-react'
import { useEffect } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiErrorCard } from '#features/ai/hub/access/AiErrorCard.tsx'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { DeleteIcon, DownloadIcon, ShareIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GenerationStages } from '../parts/GenerationStages.tsx'
import { VideoFrame } from '../parts/VideoFrame.tsx'
import { VideoPrompt } from '../parts/VideoPrompt.tsx'
import { expiredStatusText, failureText, isActive, isPlayable, type VideoGeneration } from '../video-generation.ts'
import { expiredVideoText } from '../video-texts.ts'
import { VideoDetailState } from './video-detail-state.ts'

/** One of the user's videos. */
export function VideoDetailPage({ id }: { id: string }) {
  return (
    <PerSession>
      <VideoDetail id={id} />
    </PerSession>
  )
}

function VideoDetail({ id }: { id: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const [{ generation, error, isDeleted }, state] = useNotifier(() => new VideoDetailState(container, id))
  const { action } = useNotifierState(state.actions)
  useEffect(() => {
    if (isDeleted) navigator.pop(true)
  }, [isDeleted, navigator])
  const canAct = action === undefined
  return (
    <PageFrame
      title={generation?.toolLabel || copyText('ویدئو')}
      actions={
        generation && (
          <IconButton
            icon={DeleteIcon}
            label={copyText('حذف')}
            onPress={canAct ? () => void state.deleteVideo() : undefined}
            data-testid="video-action-delete"
          />
        )
      }
    >
      <ActionProgress slug={generation?.tool?.slug ?? ''} actions={state.actions} />
      {!generation && error !== undefined && (
        <ErrorStateView
          error={error}
          onRetry={() => void state.follow()}
          alwaysRetry
          elsewhere={{ label: copyText('ویدئوهای من'), location: '/ai/videos' }}
        />
      )}
      {!generation && error === undefined && <SkeletonBlock height={420} radius="var(--radius-lg)" />}
      {generation && (
        <Column gap={18}>
          <Picture generation={generation} />
          <Column gap={6}>
            <VideoPrompt text={generation.prompt} />
            <Row justify="center">
              <Text type="body-3" onPage>
                <Facts of={factsOf(generation, copyText)} />
              </Text>
            </Row>
          </Column>
          {generation.isExpired ? (
            <Text align="center" color="text-muted" data-testid="player-expired-label">
              {expiredStatusText(generation)}
            </Text>
          ) : (
            <Actions state={state} generation={generation} />
          )}
        </Column>
      )}
    </PageFrame>
  )
}

const factsOf = ({ modelName, credits, completedAt }: VideoGeneration, copyText: ReturnType<typeof useCopyText>) => [
  modelName,
  credits !== null && wrapLtrRuns(copyText('{n} اعتبار', { n: formatWholeNumberText(credits, { roundUp: true }) })),
  completedAt && relativeTimeText(completedAt),
]

/** The video, or why there is none. */
function Picture({ generation }: { generation: VideoGeneration }) {
  const { video, thumbnail, isExpired } = generation
  if (isActive(generation)) {
    return (
      <GlowCard glow={0.6}>
        <GenerationStages generation={generation} />
      </GlowCard>
    )
  }
  if (!isExpired && !isPlayable(generation)) {
    return (
      <div data-testid="player-failed">
        <AiErrorCard message={failureText(generation)} />
      </div>
    )
  }
  return (
    <VideoFrame video={video} poster={thumbnail}>
      {isExpired && (
        <Text color="white" lineHeight={1.7} data-testid="player-expired">
          {expiredVideoText()}
        </Text>
      )}
    </VideoFrame>
  )
}

function Actions({ state, generation }: { state: VideoDetailState; generation: VideoGeneration }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { action } = useNotifierState(state.actions)
  const remix = (name: string) => () => state.remix(name, navigator)
  const files = [
    { name: 'save', icon: DownloadIcon, label: 'ذخیره در گالری', run: () => state.save() },
    { name: 'share', icon: ShareIcon, label: 'اشتراک‌گذاری', run: () => state.share() },
  ]
  const beginnings = [
    { name: 'again', icon: Repeat, label: 'ساخت دوباره', run: remix('again') },
    { name: 'remix', icon: Shuffle, label: 'ریمیکس', run: remix('remix') },
  ]
  return (
    <Row gap={8} wrap>
      {[...(isPlayable(generation) ? files : []), ...beginnings].map(({ name, icon, label, run }, index) => (
        <Column key={name} grow="9rem">
          <AppButton
            variant={index === 0 && !isActive(generation) ? 'primary' : 'secondary'}
            icon={icon}
            label={copyText(label)}
            loading={action === name}
            onPress={action === undefined ? () => void run() : undefined}
            data-testid={`video-action-${name}`}
          />
        </Column>
      ))}
    </Row>
  )
}
