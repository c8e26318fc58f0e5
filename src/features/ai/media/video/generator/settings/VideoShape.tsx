/*
 * Asks for resolution, duration and aspect ratio, with one `Chooser` for each. The options come
 * from the selected model, and the aspect ratios also depend on whether the project has photos. A
 * press writes the option's key to the generator's state under the setting's name, and the new
 * settings come back as the selected value.
 */
import { useNotifierState } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { formatCompactDecimal } from '#ui/format/numbers.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { aspectOfImage, aspectOptions, type GenerationSettings } from '../generation-settings.ts'
import type { GeneratorPartProps } from '../video-generator-state.ts'

/** How sharp, long and wide the video is to be. What leaves no choice is not asked. */
export function VideoShape({ tool, state }: GeneratorPartProps) {
  const copyText = useCopyText()
  const { settings } = useNotifierState(state)
  const project = useNotifierState(state.job.project)
  const { resolutions, durations } = state.model
  // An empty list and a missing project both count as having no photos.
  const aspects = aspectOptions(state.model, Boolean(project?.references.length))
  const imageLabel = tool.aspectFromImageLabel ?? copyText('همان عکس')
  return (
    <>
      <Chooser
        name="resolution"
        title={copyText('کیفیت')}
        options={resolutions}
        value={settings.resolution}
        state={state}
      />
      <Chooser
        name="duration"
        title={copyText('مدت ویدئو')}
        options={durations}
        labelOf={(duration) => durationLabel(duration, copyText)}
        value={settings.duration}
        state={state}
      />
      <Chooser
        name="aspectRatio"
        title={copyText('اندازه')}
        options={aspects}
        labelOf={(aspect) => (aspect === aspectOfImage ? imageLabel : aspect)}
        value={settings.aspectRatio}
        state={state}
      />
    </>
  )
}

/**
 * Turns "5" into a label in seconds and returns text such as "auto" unchanged. The blank check is
 * needed because `Number('')` is 0, which would label an empty option as 0 seconds.
 */
function durationLabel(duration: string, copyText: CopyText): string {
  const seconds = Number(duration)
  const isNumber = duration.trim() !== '' && Number.isFinite(seconds)
  return isNumber ? copyText('{n} ثانیه', { n: formatCompactDecimal(seconds) }) : duration
}

interface ChooserProps extends Pick<GeneratorPartProps, 'state'> {
  /**
   * Serves as the key that `onChange` writes to, so it must name a setting that holds text. The
   * type also admits others, such as `hasAudio`.
   */
  name: keyof GenerationSettings
  title: string
  options: readonly string[]
  labelOf?: (option: string) => string
  value: string | null
}

function Chooser({ name, title, options, labelOf = (option) => option, value, state }: ChooserProps) {
  const { action } = useNotifierState(state.actions)
  // With one option or none the heading goes as well. Nothing is written to the settings here, so
  // a value already set stays as it is.
  if (options.length < 2) return null
  return (
    <Column gap={10}>
      <Text as="h2" type="heading-5" weight={800} onPage>
        {title}
      </Text>
      <OptionChipGroup
        name={`video-${name}`}
        label={title}
        options={options.map((key) => ({ key, label: labelOf(key) }))}
        selected={value}
        disabled={action !== undefined}
        onChange={(key) => state.set({ [name]: key })}
      />
    </Column>
  )
}
