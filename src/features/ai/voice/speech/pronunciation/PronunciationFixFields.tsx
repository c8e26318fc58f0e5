/*
 * Keeps what is typed for one pronunciation fix and draws the two fields for it. The hook owns the
 * typed text and the error, while the component only shows them, so a sheet can put its own button
 * next to the fields and call the same add, or put a known word in through fill.
 */
import { type Ref, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import type { TextInput } from '#ui/fields/use-formatted-input.ts'
import { Column } from '#ui/layout/Column.tsx'
import type { PronunciationLimits } from '../text-to-speech-config.ts'
import { completeFix, type PronunciationFix } from './pronunciation-fix.ts'

/** What is typed for a word, with what is missing. */
export function useTypedFix(onAdd: (fix: PronunciationFix) => void) {
  const copyText = useCopyText()
  const [typed, setTyped] = useState<PronunciationFix>({ term: '', say: '' })
  const [error, setError] = useState<string>()
  // Typing goes through here too, so an error vanishes as soon as either field is edited.
  const fill = (fix: PronunciationFix) => {
    setTyped(fix)
    setError(undefined)
  }
  // completeFix trims both halves: " Varnelo " is handed on as "Varnelo". A half that is blank
  // gives the error and leaves the typed text alone; after a success both fields are emptied for
  // the next word.
  const add = () => {
    const fix = completeFix(typed)
    if (!fix) return setError(copyText('واژه و تلفظ آن را بنویسید.'))
    onAdd(fix)
    fill({ term: '', say: '' })
  }
  return { typed, error, fill, add }
}

interface PronunciationFixFieldsProps {
  fix: ReturnType<typeof useTypedFix>
  limits: PronunciationLimits
  /** The field for the reading. */
  sayField?: Ref<TextInput>
}

/** A word, and how it is to be read. */
export function PronunciationFixFields({ fix, limits, sayField }: PronunciationFixFieldsProps) {
  const copyText = useCopyText()
  // A limit of 0 means no limit, as || turns it into undefined for maxLength. Submitting the
  // second field does the same as the sheet's button.
  const { typed, error, fill, add } = fix
  return (
    <Column gap={12}>
      <ProseField
        label={copyText('واژه در متن')}
        hint={copyText('مثلاً: Varnelo')}
        value={typed.term}
        onChange={(term) => fill({ ...typed, term })}
        maxLength={limits.termMaxChars || undefined}
        data-testid="correction-term"
      />
      <ProseField
        ref={sayField}
        label={copyText('چطور خوانده شود')}
        hint={copyText('مثلاً: وارنلو')}
        value={typed.say}
        onChange={(say) => fill({ ...typed, say })}
        onSubmit={add}
        enterKeyHint="done"
        maxLength={limits.sayMaxChars || undefined}
        error={error}
        data-testid="correction-say"
      />
    </Column>
  )
}
