/*
 * Lays short texts side by side in reading direction and wraps them where the row is full; the
 * text serves as key, so items should differ.
 */
import type { Parts } from './parts.ts'

interface ContactRowProps {
  parts: Parts
  items: readonly string[]
  /**
   * Letters are drawn at 0.95 of this: 10 gives 9.5 points.
   */
  size: number
  color: string
  isCentred?: boolean
}

/** Each item by itself: an address among Persian words would lose its order. */
export function ContactRow({ parts: { Box, Words }, items, size, color, isCentred = false }: ContactRowProps) {
  return (
    <Box
      isRow
      look={{
        columnGap: 13,
        rowGap: 0,
        marginTop: 3,
        flexWrap: 'wrap',
        ...(isCentred && { justifyContent: 'center' }),
      }}
    >
      {items.map((item) => (
        <Words key={item} look={{ fontSize: size * 0.95, color }}>
          {item}
        </Words>
      ))}
    </Box>
  )
}
