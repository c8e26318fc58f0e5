/*
 * Offers the settings for a run, as far as the tool's config allows them. Upscalers get scale and
 * mode, the others get backgrounds, and either may get file formats. Choices are written to the
 * tool state and read back from it, so the size and the warning below the scales follow at once.
 * All of it is disabled while an action runs.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { InfoIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiImage } from '../ai-image.ts'
import { fitsMaxOutputPixels, formatMegapixels, upscaleOutputSize } from '../image-tool-config.ts'
import type { ImageToolState } from '../image-tool-state.ts'
import { ColorRow } from './ColorRow.tsx'

/** How the photo is to come out. */
export function ImageOptions({ state, source }: { state: ImageToolState; source: AiImage }) {
  const copyText = useCopyText()
  const values = useNotifierState(state)
  const { config, scale } = values
  const { isUpscale, scales, modes, backgrounds, outputFormats } = config
  const disabled = useNotifierState(state.actions).action !== undefined
  // One key does three jobs: it names the control, picks the selected value from the state and
  // becomes the field passed to choose. Renaming one of these fields in the state therefore breaks
  // its control. An upscaler's format also has a label for no choice, which keeps the photo's own
  // format.
  const choice = (key: 'scale' | 'mode' | 'background' | 'format', title: string, options: readonly ToolOption[]) => (
    <TitledChoice
      name={key}
      title={title}
      options={options}
      selected={values[key]}
      noneLabel={key === 'format' && isUpscale ? copyText('همان قالب عکس') : undefined}
      disabled={disabled}
      onChange={(chosen) => state.choose({ [key]: chosen })}
    />
  )
  // Backgrounds and formats appear from two options up, since a single one is no choice. The size
  // warning only informs; it doesn't block the scale. With a maximum of 4000 pixels, scale 2 on a
  // 1001x1 photo brings it up, as the output would have 4004.
  return (
    <Column gap={16}>
      {isUpscale && scales.length > 0 && (
        <Column gap={8}>
          {choice('scale', copyText('بزرگ‌نمایی'), scales)}
          <OutputSize scale={scale} source={source} />
          {!fitsMaxOutputPixels(config, scale, source) && (
            <ToneLine icon={WarningIcon} tone="warning" data-testid="image-too-large">
              <Text onPage>
                {copyText('خروجی از حداکثر {n} مگاپیکسل بیشتر می‌شود؛ بزرگ‌نمایی کمتری انتخاب کنید.', {
                  n: formatMegapixels(config.maxOutputPixels),
                })}
              </Text>
            </ToneLine>
          )}
        </Column>
      )}
      {isUpscale && choice('mode', copyText('نوع عکس'), modes)}
      {!isUpscale && backgrounds.length > 1 && (
        <Column gap={8}>
          {choice('background', copyText('پس‌زمینه'), backgrounds)}
          {values.background === 'custom' && <ColorRow state={state} disabled={disabled} />}
        </Column>
      )}
      {outputFormats.length > 1 && choice('format', copyText('قالب فایل'), outputFormats)}
      {isUpscale && config.notice && (
        <ToneLine icon={InfoIcon} tone="neutral" data-testid="image-notice">
          <Text onPage>{wrapLtrRuns(config.notice)}</Text>
        </ToneLine>
      )}
    </Column>
  )
}

function OutputSize({ scale, source }: { scale: string | undefined; source: AiImage }) {
  const copyText = useCopyText()
  // No size means that the scale names no fixed factor, so the text says that the server will
  // choose. The warning above can still appear then, because an automatic scale is checked against
  // the largest one offered.
  const size = upscaleOutputSize(scale, source)
  return (
    <Text type="body-3" color="text-muted" onPage data-testid="image-output-size">
      {size
        ? wrapLtrRuns(copyText('خروجی: {w}x{h} پیکسل', { w: size.width, h: size.height }))
        : copyText('بزرگ‌نمایی را سرور بنا به اندازهٔ عکس انتخاب می‌کند.')}
    </Text>
  )
}
