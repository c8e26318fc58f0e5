import { parseHexColor } from '#ui/format/texts.ts'

/** A colour as one sees it; one that can't be read stays empty. */
export const ColorDot = ({ color, size }: { color: string; size: number }) => (
  <span
    aria-hidden
    style={{
      flex: 'none',
      inlineSize: size,
      blockSize: size,
      border: '1px solid var(--color-border)',
      borderRadius: '50%',
      background: parseHexColor(color) ?? undefined,
    }}
  />
)
