import { colorOf, type KitColor } from '#ui/colors.ts'

interface DividerProps {
  color?: KitColor
  /** Above and below, in pixels. */
  space?: readonly [above: number, below: number]
}

/** A thin line between the parts of a card. */
export function Divider({ color = 'border', space: [above, below] = [0, 0] }: DividerProps) {
  return (
    <hr style={{ border: 0, borderBlockStart: `1px solid ${colorOf(color)}`, marginBlock: `${above}px ${below}px` }} />
  )
}
