import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import type { VideoJob } from '../job/video-job.ts'

/** Back to the form; the main thing to do where there is no video. */
export function NewVideoButton({ job, isMain = false }: { job: VideoJob; isMain?: boolean }) {
  const copyText = useCopyText()
  const { action } = useNotifierState(job.actions)
  return (
    <AppButton
      variant={isMain ? 'primary' : 'ghost'}
      icon={AddIcon}
      label={copyText('ویدئوی تازه')}
      onPress={action === undefined ? () => job.startNew() : undefined}
      data-testid="result-new"
    />
  )
}
