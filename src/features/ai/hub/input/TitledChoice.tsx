import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { OptionChipGroup, type OptionChipGroupProps } from './OptionChipGroup.tsx'

type TitledChoiceProps<None extends string | undefined> = Omit<OptionChipGroupProps<None>, 'label'> & { title: string }

/** One of several options under its title; nothing where there are none. */
export function TitledChoice<None extends string | undefined = undefined>(props: TitledChoiceProps<None>) {
  const { title, ...choice } = props
  if (choice.options.length === 0) return null
  return (
    <Column gap={8}>
      <Text as="h2" type="heading-6" onPage>
        {title}
      </Text>
      <OptionChipGroup {...choice} label={title} />
    </Column>
  )
}
