/*
 * Lays rows out in reading direction and numbers the pages.
 */
import { Text } from '@react-pdf/renderer'
import type { Direction } from '#backend/documents/document-blocks.ts'

/**
 * Reversed, the first child stands at the right.
 */
export const rowIn = (direction: Direction) => ({ flexDirection: direction === 'rtl' ? 'row-reverse' : 'row' }) as const

/**
 * Taken out of the page's flow, so it pushes no text away; 26 points lie within the bottom padding
 * of 56 in `drawDocument`.
 */
const foot = { position: 'absolute', bottom: 26, left: 0, right: 0, textAlign: 'center', fontSize: 8.5 } as const

/** At the foot of each page, where there are several. */
export const PageNumber = ({ direction, color }: { direction: Direction; color: string }) => (
  <Text
    fixed
    style={{ ...foot, color }}
    render={({ pageNumber, totalPages }) =>
      totalPages < 2 ? '' : pageNumber.toLocaleString(direction === 'rtl' ? 'fa' : 'en')
    }
  />
)
