import { Column } from '#ui/layout/Column.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'

const lineWidths = ['55%', '100%', '92%', '40%', '98%', '85%', '60%']

/** Where a `ResultSheet` will be, below the `ActionProgress` that tells what is awaited. */
export function AwaitedText() {
  return (
    <AppCard padding={{ x: 20, top: 84, bottom: 28 }}>
      <Column gap={16}>
        {lineWidths.map((width) => (
          <SkeletonBlock key={width} width={width} height={14} />
        ))}
      </Column>
    </AppCard>
  )
}
