import type { ServiceTileConfig } from '#core/config/app-config.ts'
import { appearanceProvider } from '#core/config/providers.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { knobNumber } from '#core/theme/appearance.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import { ServiceTile } from '#ui/rows/ServiceTile.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './ServiceTileGrid.module.css'
import { buildServiceTiles, serviceSubtitle, serviceSubtitles } from './service-tiles.ts'
import { type TileLayout, tileGridLayout } from './tile-grid-layout.ts'

interface ServiceTileGridProps {
  /** Those without a place in the grid are left out. */
  tiles: readonly ServiceTileConfig[]
  layout: TileLayout
  /** What a last tile for all other services does; there is none without it. */
  onOther?: () => void
  otherTitle?: string
  otherSubtitle?: string
}

/** The services of the shop, on home and in the store. */
export function ServiceTileGrid({ tiles, layout, onOther, otherTitle, otherSubtitle }: ServiceTileGridProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const columnsKnob = layout === 'home' ? 'home.categories.columns' : 'store.categories.columns'
  const columns = useWatch(appearanceProvider, (appearance) => knobNumber(appearance, columnsKnob, 0, 2, 8))
  const { width, ref } = useElementSize()
  const widestSubtitle = useElementSize()
  const { count, wide, artSize, rowHeight, textWidth } = tileGridLayout(layout, width, columns)

  const shown = buildServiceTiles(tiles, navigator, copyText)
  if (onOther) {
    shown.push({
      key: 'other',
      title: otherTitle ?? copyText('سایر خدمات'),
      subtitle: otherSubtitle ?? serviceSubtitle('other', copyText),
      onPress: onOther,
    })
  }
  if (shown.length === 0) return null
  return (
    <div
      ref={ref}
      className={styles.grid}
      style={{ gridTemplateColumns: `repeat(${count}, minmax(0, 1fr))`, gridAutoRows: rowHeight }}
    >
      {shown.map(({ key, ...tile }) => (
        <ServiceTile
          key={key}
          {...tile}
          artKey={key}
          wide={wide}
          artSize={artSize}
          // Not measured yet, they count as short enough, as on most phones: the tiles are seldom drawn twice.
          showsSubtitle={width === 0 || widestSubtitle.width <= textWidth}
        />
      ))}
      <Text ref={widestSubtitle.ref} aria-hidden type="body-3" className={styles.probe}>
        {serviceSubtitles(copyText).join('\n')}
      </Text>
    </div>
  )
}
