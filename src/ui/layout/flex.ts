import type { ComponentPropsWithRef, CSSProperties, ElementType } from 'react'
import { type Padding, paddingStyle } from './spacing.ts'

const alignments = {
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
  stretch: 'stretch',
  baseline: 'baseline',
} as const

const distributions = {
  ...alignments,
  between: 'space-between',
  around: 'space-around',
  evenly: 'space-evenly',
} as const

export interface FlexProps extends ComponentPropsWithRef<'div'> {
  as?: ElementType
  gap?: number
  padding?: Padding
  /** Across the direction of the children. */
  align?: keyof typeof alignments
  /** Along the direction of the children. */
  justify?: keyof typeof distributions
  /** Takes the room that its neighbours leave. In a row that wraps, they go below it where that is less than a length. */
  grow?: boolean | string
  wrap?: boolean
  /** Icons and labels of buttons without a surface stand at this edge like texts do, not the room that a finger needs. */
  flush?: 'start' | 'end'
}

const roomOfButton = 12

export function flexStyle(
  direction: CSSProperties['flexDirection'],
  { gap, padding, align, justify, grow, wrap, flush, style }: FlexProps,
): CSSProperties {
  return {
    display: 'flex',
    flexDirection: direction,
    gap,
    alignItems: align && alignments[align],
    justifyContent: justify && distributions[justify],
    flexWrap: wrap ? 'wrap' : undefined,
    // Neighbours that grow where they stand alone on a line get next to nothing here.
    ...(grow ? { flex: grow === true ? '1 1 0' : `999 1 ${grow}`, minInlineSize: 0 } : {}),
    ...paddingStyle(padding),
    ...(flush === 'start' && { marginInlineStart: -roomOfButton }),
    ...(flush === 'end' && { marginInlineEnd: -roomOfButton }),
    ...style,
  }
}
