import { useCopyText } from '#core/theme/copy-text.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'

interface TopUpPresetGridProps {
  /** In tomans. */
  presets: readonly number[]
  selected: number | null
  onSelect: (preset: number) => void
}

const columns = columnsFrom([[600, 5]], 2)

export function TopUpPresetGrid({ presets, selected, onSelect }: TopUpPresetGridProps) {
  const copyText = useCopyText()
  return (
    <EqualColumns columns={columns} gap={8}>
      {presets.map((preset) => (
        <GlowCard
          key={preset}
          data-testid={`top-up-preset-${preset}`}
          glow={preset === selected ? 1 : 0}
          selected={preset === selected}
          radius={22}
          padding={{ x: 4, y: 14 }}
          onPress={() => onSelect(preset)}
        >
          <FitText type="heading-4" weight={800} align="center" dir="ltr">
            {formatGroupedInt(preset)}
          </FitText>
          <Text type="body-3" align="center">
            {copyText('تومان')}
          </Text>
        </GlowCard>
      ))}
    </EqualColumns>
  )
}
