import type { ComponentProps } from 'react'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { rewriting } from '#ui/fields/input-formatters.ts'
import { markSignedNumbers } from '../slide/signed-numbers.ts'

const marking = rewriting(markSignedNumbers)

/** For lines of numbers. The marks that keep their signs in place are the field's alone. */
export function NumbersField(field: ComponentProps<typeof ProseField>) {
  if (field.language === 'en') return <ProseField {...field} />
  return (
    <ProseField
      {...field}
      value={markSignedNumbers(field.value)}
      onChange={(text) => field.onChange(withoutDirectionMarks(text))}
      formatters={[marking]}
    />
  )
}
