import type { CSSProperties } from 'react'

/** Pixels, or a length as CSS writes it. */
export type Length = number | string

/** One number for all sides, or what each side needs; `x` is start and end, `y` top and bottom. */
export type Padding = number | { x?: Length; y?: Length; top?: Length; bottom?: Length; start?: Length; end?: Length }

/** `border` is what already stands between the edge and the padding. */
export function paddingStyle(padding: Padding | undefined, border = 0): CSSProperties {
  if (padding === undefined) return {}
  const length = (side: Length) =>
    typeof side === 'number' ? `${Math.max(side - border, 0)}px` : `calc(${side} - ${border}px)`
  const {
    x = 0,
    y = 0,
    top = y,
    bottom = y,
    start = x,
    end = x,
  } = typeof padding === 'number' ? { x: padding, y: padding } : padding
  return { paddingBlock: `${length(top)} ${length(bottom)}`, paddingInline: `${length(start)} ${length(end)}` }
}

/** Side padding that keeps what lies between at most `maxWidth` wide. */
export function centeredContentPadding(side = 16, maxWidth = 720): string {
  return `max(${side}px, calc((100% - ${maxWidth}px) / 2))`
}

/** Room at the end of scrolling content, so that neither the floating bottom bar nor the phone's own covers any of it. */
export function withBottomNavPadding(bottom = 0): string {
  return `calc(${bottom}px + max(var(--bottom-nav-overlap), var(--safe-bottom)))`
}
