/*
 * Shows the reasoning modes as a wrapping row of chips and reports the pressed one. It holds no
 * state: the parent must pass the new mode back as `selected` for the highlight to move.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'

/**
 * Pairs of the mode handed to `onChoose` and its label, in display order. A `selected` that equals
 * none of the modes leaves every chip unselected.
 */
const reasoningModeOptions = [
  ['auto', 'خودکار'],
  ['instant', 'فوری'],
  ['medium', 'متوسط'],
  ['high', 'بالا'],
  ['extra_high', 'خیلی بالا'],
  ['pro', 'Pro'],
] as const

interface ReasoningModeChipsProps {
  selected: string
  onChoose: (mode: string) => void
}

export function ReasoningModeChips({ selected, onChoose }: ReasoningModeChipsProps) {
  const copyText = useCopyText()
  return (
    <Column gap={8} padding={{ bottom: 4 }}>
      <Text type="label-2" color="text-secondary">
        {copyText('حالت استدلال')}
      </Text>
      <Row gap={6} wrap>
        {reasoningModeOptions.map(([mode, label]) => (
          <SelectChip key={mode} label={copyText(label)} selected={mode === selected} onPress={() => onChoose(mode)} />
        ))}
      </Row>
    </Column>
  )
}
