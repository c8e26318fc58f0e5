/*
 * Ties one entry of the state's `typed` map to a text input: the value is looked up by field name,
 * and a change goes to `state.type`, which keeps it and wakes the autosave for its section.
 */
import { useNotifierState } from '#core/state/react.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { maxFieldLetters } from '../../field-labels.ts'
import { type EditorViewProps, useIsBusy } from '../view/editor-view.ts'

interface ResumeFieldProps extends Pick<EditorViewProps, 'state' | 'resume'> {
  field: string
  label?: string
  hint?: string
  minLines?: number
  maxLines?: number
  'data-testid': string
}

/** One text of the resume; nothing where the resume has no such text. */
export function ResumeField({ state, resume, field, maxLines = 16, ...look }: ResumeFieldProps) {
  const value = useNotifierState(state).typed[field]
  const isBusy = useIsBusy(state)
  // Compares with `undefined`, since an emptied text is still a field and must keep its input.
  if (value === undefined) return null
  return (
    <ProseField
      {...look}
      maxLines={maxLines}
      language={resume.language}
      maxLength={maxFieldLetters}
      value={value}
      onChange={(text) => state.type(field, text)}
      disabled={isBusy}
    />
  )
}
