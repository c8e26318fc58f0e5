import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import type { VideoJob } from '../job/video-job.ts'

/** Back to the form. */
export function NewVideoButton({ job }: { job: VideoJob }) {
  const copyText = useCopyText()
  const { action } = useNotifierState(job.actions)
  return (
    <AppButton
      variant="ghost"
      icon={AddIcon}
      label={copyText('ویدئوی تازه')}
      onPress={action === undefined ? () => job.startNew() : undefined}
      data-testid="result-new"
    />
  )
}
