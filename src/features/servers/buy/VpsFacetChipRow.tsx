/*
 * Draws a titled strip of chips in which at most one value is selected, with a chip for all in
 * front. The selection belongs to the caller; null stands for all.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { haptics } from '#platform/haptics.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'

interface VpsFacetChipRowProps<Value> {
  title: string
  options: readonly { label: string; value: Value }[]
  /** Null for all. */
  selected: Value | null
  onSelect: (value: Value | null) => void
}

/** One thing that plans can be told apart by; there has to be a choice. */
export function VpsFacetChipRow<Value extends string | number>(props: VpsFacetChipRowProps<Value>) {
  const { title, options, selected, onSelect } = props
  const copyText = useCopyText()
  // With none or one option a filter could not narrow anything down, so the row vanishes. The
  // return comes after the hook, which has to run on every render.
  if (options.length < 2) return null
  const select = (value: Value | null) => {
    haptics.selectionClick()
    // Pressing the selected chip again clears it: with 30 selected, 30 reports null and 90 reports
    // 90. The chip for all passes null and reports null either way.
    onSelect(value === selected ? null : value)
  }
  return (
    <Column gap={8} role="group" aria-label={title}>
      <Text as="h2" type="heading-6" weight={700}>
        {title}
      </Text>
      <ScrollStrip>
        <SelectChip label={copyText('همه')} selected={selected === null} onPress={() => select(null)} />
        {options.map(({ label, value }) => (
          <SelectChip key={value} label={label} selected={value === selected} onPress={() => select(value)} />
        ))}
      </ScrollStrip>
    </Column>
  )
}
