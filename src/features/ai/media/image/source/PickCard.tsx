import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CameraIcon, ImageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { HaloIcon } from '#ui/status/HaloIcon.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { inOneLine } from '#ui/text/in-one-line.ts'
import { Text } from '#ui/text/Text.tsx'
import { formatMegapixels, type ImageToolConfig } from '../image-tool-config.ts'
import type { ImageToolState } from '../image-tool-state.ts'

/** Where a photo comes from. */
export function PickCard({ state }: { state: ImageToolState }) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const pick = (place: 'gallery' | 'camera') =>
    action === undefined && config.available ? () => void state.pickSource(place) : undefined
  return (
    <AppCard padding={{ x: 16, top: 28, bottom: 16 }} data-testid="image-pick">
      <Column gap={20}>
        <Column gap={12} align="center">
          <HaloIcon icon={ImageIcon} />
          <Column gap={4} align="center">
            <Text type="heading-4">{copyText('یک عکس انتخاب کنید')}</Text>
            <Text type="body-3" color="text-muted" align="center" data-testid="image-limits">
              {limitsText(config, copyText)}
            </Text>
          </Column>
        </Column>
        <Row gap={8}>
          <Column grow>
            <AppButton
              icon={ImageIcon}
              label={copyText('گالری')}
              onPress={pick('gallery')}
              data-testid="image-gallery"
            />
          </Column>
          <Column grow>
            <AppButton
              variant="secondary"
              icon={CameraIcon}
              label={copyText('دوربین')}
              onPress={pick('camera')}
              data-testid="image-camera"
            />
          </Column>
        </Row>
      </Column>
    </AppCard>
  )
}

const formatNames = new Map([
  ['jpeg', 'JPEG'],
  ['png', 'PNG'],
  ['webp', 'WebP'],
])

function limitsText({ formats, maxFileMb, maxInputPixels }: ImageToolConfig, copyText: CopyText): string {
  const parts = [
    ...formats.map((format) => formatNames.get(format) ?? format.toUpperCase()),
    maxFileMb > 0 && copyText('حداکثر {n} مگابایت', { n: maxFileMb }),
    maxInputPixels > 0 && copyText('حداکثر {n} مگاپیکسل', { n: formatMegapixels(maxInputPixels) }),
  ]
  return wrapLtrRuns(parts.flatMap((part) => (part ? [inOneLine(part)] : [])).join('، '))
}
