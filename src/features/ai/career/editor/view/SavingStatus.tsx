/*
 * Turns the autosave status into a small sign: a spinner while saving, a labelled icon after a
 * failure, and nothing otherwise. The `status` element itself stays mounted throughout, so screen
 * readers can announce what later appears in it.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, OfflineIcon } from '#ui/icons.tsx'
import type { ResumeEditorState } from '../resume-editor-state.ts'

/** Whether what was typed is on its way, or could not get there. */
export function SavingStatus({ state }: { state: ResumeEditorState }) {
  const copyText = useCopyText()
  const status = useNotifierState(state.autosave)
  return (
    <div role="status" data-testid="resume-saving" data-status={status} style={{ display: 'flex', paddingInline: 8 }}>
      {status === 'saving' && <Spinner size={16} stroke={2} />}
      {status === 'failed' && <Icon icon={OfflineIcon} size={18} color="danger" label={copyText('ذخیره نشد')} />}
    </div>
  )
}
