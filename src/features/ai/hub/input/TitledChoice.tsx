import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ToolOption } from '../tools/tool-option.ts'
import { OptionChipGroup } from './OptionChipGroup.tsx'

interface TitledChoiceProps {
  title: string
  options: readonly ToolOption[]
  selected: string | null | undefined
  onChange: (key: string) => void
  /** Begins the test ids, which end in the options' keys. */
  name: string
  disabled?: boolean
}

/** One of several options under its title; nothing where there are none. */
export function TitledChoice({ title, options, ...choice }: TitledChoiceProps) {
  if (options.length === 0) return null
  return (
    <Column gap={8}>
      <Text as="h2" type="heading-6" onPage>
        {title}
      </Text>
      <OptionChipGroup {...choice} options={options} label={title} />
    </Column>
  )
}
