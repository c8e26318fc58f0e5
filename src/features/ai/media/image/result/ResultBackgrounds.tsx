/*
 * Lets the user change the background of a finished cut-out without a new run. The current choice
 * is read back from the image's type and settings, not remembered here. A press goes through the
 * tool state, and the resulting image then marks the new choice.
 */
import { readStringOrNull } from '#core/api/json.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type AiImage, isBackgroundRemoved } from '../ai-image.ts'
import { ColorDot } from '../ColorDot.tsx'
import { askCustomColor } from '../edit/HexColorPicker.tsx'
import type { ImageResult, ImageToolState } from '../image-tool-state.ts'
import styles from './ResultBackgrounds.module.css'

/** Other backgrounds for what was cut out. */
export function ResultBackgrounds({ state, result }: { state: ImageToolState; result: ImageResult }) {
  const copyText = useCopyText()
  const { config, customColor } = useNotifierState(state)
  const isBusy = useNotifierState(state.actions).action !== undefined
  const { image, cutOut } = result
  const current = currentBackground(image)
  // Transparent needs something to return to: a kept cut-out, or a parent of the image.
  const offered = config.backgrounds.filter(({ key }) => key !== 'transparent' || cutOut || image.parentId)
  // Fewer than two choices leave nothing to change, so the section disappears. An image whose
  // background was never removed has no current choice and shows nothing either.
  if (config.isUpscale || !current || !config.features.has('custom_background') || offered.length < 2) return null

  const apply = async (key: string) => {
    if (key !== 'custom') return state.applyBackground(key)
    // Closing the picker without a colour leaves both the image and the remembered colour as they
    // were.
    const color = await askCustomColor(customColor)
    if (!color) return
    // The colour is stored before it is applied, so the picker opens with it next time even if
    // applying fails.
    state.choose({ customColor: color })
    await state.applyBackground(key, color)
  }
  // The image's own colour comes first, as it may differ from the one last picked. The picked one
  // fills in where the image has none.
  const shownColor = (current === 'custom' && colorOf(image)) || customColor
  return (
    <Column gap={8}>
      <Text as="h2" type="heading-6">
        {copyText('پس‌زمینه')}
      </Text>
      <Row wrap gap={8} data-testid="result-backgrounds">
        {offered.map(({ key, label }) => (
          <GlowCard
            key={key}
            radius={22}
            padding={{ x: 14, y: 11 }}
            glow={key === current ? 1 : 0}
            selected={key === current}
            label={label}
            disabled={isBusy}
            onPress={() => void apply(key)}
            data-testid={`result-background-${key}`}
          >
            <Row gap={8} style={{ minBlockSize: 22 }}>
              {key === 'transparent' ? (
                <span className={styles.clear} />
              ) : (
                <ColorDot color={key === 'white' ? '#ffffff' : shownColor} size={16} />
              )}
              <Text type="label-2" weight={key === current ? 800 : 500}>
                {label}
              </Text>
            </Row>
          </GlowCard>
        ))}
      </Row>
    </Column>
  )
}

/** Nothing for an image whose background nobody has removed. */
function currentBackground(image: Pick<AiImage, 'type' | 'settings'>): string | undefined {
  if (isBackgroundRemoved(image)) return 'transparent'
  if (image.type !== 'background_replaced') return undefined
  const { background, color } = image.settings
  // White counts as white even when it was sent as a custom colour: settings with color 'ffffff'
  // select the white card, and 'ff0000' the custom one.
  return background === 'white' || color === 'ffffff' ? 'white' : 'custom'
}

/**
 * Accepts the colour with or without its sign: 'ff0000' and '#ff0000' both give '#ff0000'. A
 * missing or empty colour stays falsy, so the caller's fallback applies.
 */
const colorOf = ({ settings }: AiImage) => {
  const color = readStringOrNull(settings, 'color')
  return color && `#${color.replace('#', '')}`
}
