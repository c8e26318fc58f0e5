/*
 * Shows a clip's progress as a still picture above one card. A running upload takes that card for
 * itself; otherwise a spinner names the step, which is work on the phone, preparation, or the
 * search for faces when neither of those applies. Both cards share one way to cancel, which goes
 * through the clip's own state and so leads back to its timeline.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CloseIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { UploadProgressCard } from '../../parts/UploadProgressCard.tsx'
import { isPreparing as isBeingPrepared } from '../../video-project.ts'
import { editorText } from '../../video-texts.ts'
import type { SwapProps } from '../swap-props.ts'
import { ClipStill } from './ClipStill.tsx'

/** The clip on its way: through the phone, over the network, on the server. Whoever ends that is back on the timeline. */
export function ClipProgress(props: SwapProps) {
  return (
    <Column gap={12}>
      <ClipStill {...props} />
      <ProgressOfClip {...props} />
    </Column>
  )
}

/**
 * An upload runs while `isPreparing` is still set, so `progress` has to be looked at first, or the
 * spinner would hide it.
 */
function ProgressOfClip({ tool, state }: SwapProps) {
  const copyText = useCopyText()
  const { clip, isPreparing, phoneLabel } = useNotifierState(state.clip)
  const { progress } = useNotifierState(state.clip.uploads)
  const project = useNotifierState(state.job.project)
  // Called on `state.clip` and not handed over bare, since `cancel` needs its `this`. Without a
  // clip it does nothing, which is why the spinner card shows its button only with one.
  const cancel = () => state.clip.cancel()
  if (progress) {
    return (
      <div data-testid="swap-uploading">
        <UploadProgressCard progress={progress} onCancel={cancel} />
      </div>
    )
  }
  const preparing = editorText(tool.editor, 'preparing', 'در حال آماده‌سازی ویدئو…')
  // An empty `statusLabel` also gives way to the general text, because of `||`.
  let [step, label] = ['analyzing', project?.statusLabel || copyText('در حال شناسایی چهره‌ها…')]
  // `phoneLabel` is set only while the phone compresses or cuts. In the gaps before and after, the
  // step stays `cutting` with the general text.
  if (isPreparing) [step, label] = ['cutting', phoneLabel ?? preparing]
  else if (project && isBeingPrepared(project)) [step, label] = ['preparing', preparing]
  return (
    <AppCard padding={{ x: 16, y: 12 }} data-testid={`swap-${step}`}>
      <Row gap={12} style={{ minBlockSize: 48 }}>
        <Spinner size={22} stroke={2} />
        <Text role="status" style={{ flex: 1 }}>
          {wrapLtrRuns(label)}
        </Text>
        {clip && (
          <Row flush="end">
            <AppButton variant="ghost" fullWidth={false} icon={CloseIcon} label={copyText('لغو')} onPress={cancel} />
          </Row>
        )}
      </Row>
    </AppCard>
  )
}
