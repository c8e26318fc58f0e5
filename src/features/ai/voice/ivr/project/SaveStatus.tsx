/*
 * Turns the state of a document's autosave into one quiet line, red after a failure.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { AutosaveStatus } from '#features/ai/hub/texts/autosave.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ProjectDocument } from './project-document.ts'

/**
 * Waiting and saving share a text, so the line doesn't change when the pause after typing ends and
 * the request begins.
 */
const texts: Record<AutosaveStatus, string> = {
  untouched: '',
  waiting: 'در حال ذخیره…',
  saving: 'در حال ذخیره…',
  saved: 'ذخیره شد',
  failed: 'ذخیره نشد',
}

/** Whether what the user types has arrived. It keeps its line, so that nothing moves with it. */
export function SaveStatus({ document }: { document: ProjectDocument }) {
  const copyText = useCopyText()
  const { stored } = useNotifierState(document)
  const status = useNotifierState(document.autosave)
  // A project that was never created has no save to report. The hooks stand above this return
  // because React needs them in the same order at each render.
  if (!stored) return null
  return (
    <Text
      type="body-3"
      color={status === 'failed' ? 'danger' : 'text-muted'}
      align="center"
      role="status"
      style={{ minBlockSize: 20, marginBlockEnd: -8 }}
      data-testid="ivr-save-status"
    >
      {copyText(texts[status])}
    </Text>
  )
}
