/*
 * Shows the chosen background colour and opens the picker when pressed. The colour lives in the
 * tool state, where the backgrounds of a result read it too, so a change made in one place shows
 * in the other.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Row } from '#ui/layout/Row.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ColorDot } from '../ColorDot.tsx'
import { askCustomColor } from '../edit/HexColorPicker.tsx'
import type { ImageToolState } from '../image-tool-state.ts'

/** The colour behind what is cut out, and the way to another one. */
export function ColorRow({ state, disabled }: { state: ImageToolState; disabled: boolean }) {
  const copyText = useCopyText()
  const { customColor } = useNotifierState(state)
  // The picker starts from the current colour. If it closes without one, the state is left alone.
  const change = async () => {
    const color = await askCustomColor(customColor)
    if (color) state.choose({ customColor: color })
  }
  return (
    <AppCard
      padding={12}
      label={copyText('انتخاب رنگ')}
      disabled={disabled}
      onPress={() => void change()}
      data-testid="image-color"
    >
      <Row gap={12}>
        <ColorDot color={customColor} size={32} />
        <Text style={{ flex: 1 }}>{copyText('انتخاب رنگ')}</Text>
        <MonoCopyText text={customColor} color="text-muted" />
      </Row>
    </AppCard>
  )
}
