/*
 * Takes the place of the form once a job has a video or is opening one. Until the video is there
 * it shows the opening; after that it shows the result with its stages, a button for remixing, and
 * the notices of the job below. The video comes from the state of the job, while the button
 * follows the state of the actions, so both are watched separately.
 */
import { Shuffle } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GenerationStages } from '../parts/GenerationStages.tsx'
import { JobNotices } from '../parts/JobNotices.tsx'
import { VideoOpening } from '../parts/VideoOpening.tsx'
import { VideoResult } from '../parts/VideoResult.tsx'
import type { VideoGeneration } from '../video-generation.ts'
import type { VideoGeneratorState } from './video-generator-state.ts'

/** The new video, from its first stage on. */
export function GeneratorResult({ state }: { state: VideoGeneratorState }) {
  const copyText = useCopyText()
  const { generation } = useNotifierState(state.job)
  const { action } = useNotifierState(state.actions)
  if (!generation) return <VideoOpening job={state.job} />
  // The remix button can't be pressed while any action runs, so two never overlap, but it shows
  // itself as loading just for its own.
  return (
    <>
      <VideoResult
        job={state.job}
        generation={generation}
        readyText={copyText('آماده')}
        saveLabel={copyText('ذخیره در گالری')}
        stages={<Stages generation={generation} />}
      >
        <AppButton
          variant="secondary"
          icon={Shuffle}
          label={copyText('ریمیکس')}
          loading={action === 'remix'}
          onPress={action === undefined ? () => void state.remix() : undefined}
          data-testid="result-remix"
        />
      </VideoResult>
      <JobNotices job={state.job} />
    </>
  )
}

/**
 * Adds to the stages how many credits are set aside for this video.
 */
function Stages({ generation }: { generation: VideoGeneration }) {
  const copyText = useCopyText()
  // Rounded up, so that the line doesn't name less than was reserved: 2.3 credits read as 3.
  const n = generation.creditsReserved && formatWholeNumberText(generation.creditsReserved, { roundUp: true })
  return (
    <Column gap={8}>
      <GenerationStages generation={generation} />
      {n && (
        <Text type="body-3" color="text-muted">
          {copyText('{n} اعتبار برای این ویدئو کنار گذاشته شد.', { n })}
        </Text>
      )}
    </Column>
  )
}
