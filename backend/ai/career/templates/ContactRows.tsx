import type { Parts } from './parts.ts'
import type { PrintedResume } from './printed-resume.ts'

interface ContactRowsProps {
  parts: Parts
  resume: Pick<PrintedResume, 'contact' | 'links'>
  /** What there is for one row. */
  width: number
  size: number
  color: string
  isCentred?: boolean
}

const gap = 14

/** In one row if there is room; else the addresses get their own, so that none is left over. */
export function ContactRows({
  parts: { Box, Words },
  resume,
  width,
  size,
  color,
  isCentred = false,
}: ContactRowsProps) {
  const { contact, links } = resume
  const all = [...contact, ...links]
  const letterWidth = size * 0.5
  const fits = all.join('').length * letterWidth + (all.length - 1) * gap <= width
  const rows = (fits ? [all] : [contact, links]).filter(({ length }) => length > 0)
  return (
    <Box look={{ marginTop: 3 }}>
      {rows.map((items) => (
        // Each item by itself: an address among Persian words would lose its order.
        <Box
          key={items[0]}
          isRow
          look={{ columnGap: gap, flexWrap: 'wrap', ...(isCentred && { justifyContent: 'center' }) }}
        >
          {items.map((item) => (
            <Words key={item} look={{ fontSize: size, color }}>
              {item}
            </Words>
          ))}
        </Box>
      ))}
    </Box>
  )
}
