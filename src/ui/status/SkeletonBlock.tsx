import type { Length } from '#ui/layout/spacing.ts'

interface SkeletonBlockProps {
  /** As wide as allowed when absent. */
  width?: Length
  height: Length
  radius?: Length
}

export function SkeletonBlock({ width = '100%', height, radius = 'var(--radius-sm)' }: SkeletonBlockProps) {
  return (
    <div
      aria-hidden
      style={{
        flex: '0 1 auto',
        inlineSize: width,
        maxInlineSize: '100%',
        blockSize: height,
        borderRadius: radius,
        background: 'var(--color-skeleton)',
      }}
    />
  )
}
