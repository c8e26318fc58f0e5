/*
 * Shows a spinner while typed texts or an entry are being saved, and a short note once the server
 * has the changes.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CareerProfileState } from './career-profile-state.ts'

/** Tells that nobody has to press "save". */
export function SavedStatus({ state, isSaved }: { state: CareerProfileState; isSaved: boolean }) {
  const copyText = useCopyText()
  const status = useNotifierState(state.autosave)
  const { action } = useNotifierState(state.actions)
  const isSaving = status === 'saving' || action?.startsWith('edit:')
  // Saving an entry sets isSaved without marking the autosave as changed, so "untouched" has to
  // count too. On a profile just opened isSaved is false, and the note stays empty.
  const isStored = isSaved && (status === 'saved' || status === 'untouched')
  return (
    <div role="status" data-testid="profile-saved" style={{ paddingInline: 12 }}>
      {isSaving ? (
        <Spinner size={16} stroke={2} />
      ) : (
        <Text type="body-3" color="text-muted">
          {isStored ? copyText('ذخیره شد') : ''}
        </Text>
      )}
    </div>
  )
}
