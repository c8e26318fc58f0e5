import type { ComponentProps } from 'react'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import type { InputFormatter } from '#ui/fields/input-formatters.ts'
import { markNumbers } from '../slide/signed-numbers.ts'

const marking: InputFormatter = ({ text, caret }) => ({
  text: markNumbers(text),
  caret: markNumbers(text.slice(0, caret)).length,
})

/** For lines of numbers. The marks that keep their signs in place are the field's alone. */
export function NumbersField(field: ComponentProps<typeof ProseField>) {
  if (field.language === 'en') return <ProseField {...field} />
  return (
    <ProseField
      {...field}
      value={markNumbers(field.value)}
      onChange={(text) => field.onChange(withoutDirectionMarks(text))}
      formatters={[marking]}
    />
  )
}
