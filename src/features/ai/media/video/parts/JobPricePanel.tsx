import { Clapperboard } from 'lucide-react'
import { ApiException } from '#core/api/api-exception.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { VideoJob } from '../job/video-job.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import { CostEstimate } from './CostEstimate.tsx'
import { showGuide } from './show-guide.tsx'

interface JobPricePanelProps {
  tool: Pick<VideoToolConfig, 'creditGuide' | 'submitLabel'>
  job: VideoJob
  /** What the user still has to do before the video can be made. */
  hint?: string
}

/** What the video costs, and the button that has it made, for the lower edge of the page. */
export function JobPricePanel({ tool, job, hint }: JobPricePanelProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { action } = useNotifierState(job.actions)
  const { progress } = useNotifierState(job.uploads)
  const { value, loading, error } = useNotifierState(job.price)
  const isShort = Boolean(value?.quote.shortfall)
  const canSubmit = hint === undefined && action === undefined && !progress
  const guideTitle = copyText('راهنمای مصرف اعتبار')
  return (
    <Column gap={8}>
      <CostEstimate
        quote={value?.quote}
        isLoading={loading}
        hint={hint}
        errorText={error instanceof ApiException ? copyText(error.firstMessage) : undefined}
        onGuide={tool.creditGuide.length > 0 ? () => void showGuide(guideTitle, tool.creditGuide) : undefined}
      />
      <AppButton
        icon={Clapperboard}
        label={isShort ? copyText('پرداخت و ساخت') : (tool.submitLabel ?? copyText('ساخت ویدئو'))}
        loading={action === 'run' || action === 'pay'}
        onPress={canSubmit ? () => void job.submit(navigator) : undefined}
        data-testid={isShort ? 'video-pay-build' : 'video-submit'}
      />
    </Column>
  )
}
