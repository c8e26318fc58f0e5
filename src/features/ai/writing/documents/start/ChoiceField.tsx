import type { ComponentProps } from 'react'
import { pickOptionKey, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'

type ChoiceFieldProps = Omit<ComponentProps<typeof OptionSelect>, 'options'> & { options: readonly ToolOption[] }

/** A drop-down that shows the first option until there is a choice, and nothing where there is none to make. */
export function ChoiceField({ options, selected, ...props }: ChoiceFieldProps) {
  if (options.length === 0) return null
  return <OptionSelect {...props} options={options} selected={pickOptionKey(options, selected)} />
}
