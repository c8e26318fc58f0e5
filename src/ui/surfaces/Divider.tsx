interface DividerProps {
  /** Above and below, in pixels. */
  space?: readonly [above: number, below: number]
}

/** A thin line between the parts of a card. */
export function Divider({ space: [above, below] = [0, 0] }: DividerProps) {
  return (
    <hr style={{ border: 0, borderBlockStart: '1px solid var(--color-border)', margin: `${above}px 0 ${below}px` }} />
  )
}
