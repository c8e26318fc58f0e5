import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { PronunciationLimits } from '../speech/text-to-speech-config.ts'
import type { TermListState } from '../term-list-state.ts'
import type { termFields } from './pronunciation-terms.ts'

type TermFields = Readonly<ReturnType<typeof termFields>>

interface PronunciationTermFormProps {
  draft: TermFields
  limits: PronunciationLimits
  state: TermListState
  onSave: (fields: TermFields) => void
}

export function PronunciationTermForm({ draft, limits, state, onSave }: PronunciationTermFormProps) {
  const copyText = useCopyText()
  const [{ term, pronunciation, enabled }, setFields] = useEditorDraft(draft)
  const [error, setError] = useState<string>()
  const isSaving = useNotifierState(state).changing.size > 0
  const change = (part: Partial<TermFields>) => {
    setFields((fields) => ({ ...fields, ...part }))
    setError(undefined)
  }
  const save = () => {
    const fields = { term: term.trim(), pronunciation: pronunciation.trim(), enabled }
    if (fields.term && fields.pronunciation) onSave(fields)
    else setError(copyText('واژه و تلفظ آن را بنویسید.'))
  }
  return (
    <Column gap={16}>
      <ProseField
        label={copyText('واژه در متن')}
        hint={copyText('مثلاً: Varnelo')}
        value={term}
        onChange={(text) => change({ term: text })}
        maxLength={limits.termMaxChars || undefined}
        data-testid="pronunciation-term"
      />
      <ProseField
        label={copyText('چطور خوانده شود')}
        hint={copyText('مثلاً: وارنلو')}
        value={pronunciation}
        onChange={(text) => change({ pronunciation: text })}
        onSubmit={save}
        enterKeyHint="done"
        maxLength={limits.sayMaxChars || undefined}
        error={error}
        data-testid="pronunciation-say"
      />
      <SwitchLine
        title={copyText('فعال')}
        checked={enabled}
        onChange={(checked) => change({ enabled: checked })}
        data-testid="pronunciation-enabled"
      />
      <AppButton
        label={copyText('ذخیره')}
        icon={CheckIcon}
        loading={isSaving}
        onPress={save}
        data-testid="pronunciation-save"
      />
    </Column>
  )
}
