/*
 * Offers the themes as a strip of tiles, each with a small drawing and a label. No choice is kept
 * here: a tile counts as selected if its key equals the one passed in, and a press only hands its
 * key to the caller. The drawing gets its colours from slideColors, as the slides do, so a tile
 * and the slides agree on the colours of a theme.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { PresentationConfig, PresentationTheme } from '../records/presentation-config.ts'
import { slideColors } from './slide-colors.ts'
import styles from './theme-choice.module.css'

interface ThemeChoiceProps {
  config: Pick<PresentationConfig, 'themes'>
  /**
   * A key that belongs to no theme leaves all tiles unselected.
   */
  selected: string
  /** None while something runs. */
  onSelect: ((key: string) => void) | undefined
}

/** How the slides are to look. */
export function ThemeChoice({ config: { themes }, selected, onSelect }: ThemeChoiceProps) {
  const copyText = useCopyText()
  // This stands after the hook, since hooks have to run in the same order at each render. It also
  // keeps a heading from standing above an empty strip.
  if (themes.length === 0) return null
  return (
    <Column gap={8}>
      <Text as="h2" type="heading-6">
        {copyText('قالب ظاهری')}
      </Text>
      <ScrollStrip>
        {themes.map((theme) => (
          <ThemePreviewTile
            key={theme.key}
            theme={theme}
            selected={theme.key === selected}
            onPress={onSelect && (() => onSelect(theme.key))}
          />
        ))}
      </ScrollStrip>
    </Column>
  )
}

interface ThemePreviewTileProps {
  theme: PresentationTheme
  selected: boolean
  /**
   * Undefined, not a function that does nothing, when there is no onSelect. aria-disabled only
   * announces the state and holds no click back; the missing handler does.
   */
  onPress: (() => void) | undefined
}

/**
 * The selection is told by aria-pressed as well as by the label's weight and colour, so it doesn't
 * depend on being seen.
 */
function ThemePreviewTile({ theme, selected, onPress }: ThemePreviewTileProps) {
  return (
    <button
      type="button"
      className={styles.tile}
      aria-pressed={selected}
      // A strip without anything to focus can't be scrolled by keys.
      aria-disabled={!onPress}
      onClick={onPress}
      data-testid={`theme-${theme.key}`}
    >
      <ThemePreview theme={theme} />
      <Text
        type="label-3"
        lines={1}
        align="center"
        weight={selected ? 700 : undefined}
        color={selected ? 'readable-accent' : 'text-secondary'}
      >
        {theme.label}
      </Text>
    </button>
  )
}

/** What slides of a theme look like, at a glance. */
export const ThemePreview = ({ theme }: { theme: PresentationTheme }) => (
  <span aria-hidden className={styles.preview} style={slideColors(theme)}>
    <span className={styles.cover} />
    <span className={styles.lines}>
      <span className={styles.title} />
      <span className={styles.accent} />
      <span className={styles.text} />
      <span className={styles.squares}>
        {theme.chart.slice(0, 3).map((color, index) => (
          <span key={index} style={{ background: color }} />
        ))}
      </span>
    </span>
  </span>
)
