import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { QuantityStepper } from '#ui/fields/QuantityStepper.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import type { BuilderViewProps } from '../presentation-builder-state.ts'
import { offeredSettings } from '../records/presentation-config.ts'
import { ThemeChoice } from '../slide/ThemeChoice.tsx'
import { useIsBusy } from '../use-is-busy.ts'

/** How many slides there are to be, for whom, and how they look. */
export function SettingFields({ config, state }: BuilderViewProps) {
  const copyText = useCopyText()
  const { form, settings: chosen } = useNotifierState(state)
  const settings = offeredSettings(config, chosen)
  const disabled = useIsBusy(state)
  const select = (
    name: 'audience' | 'presentationType' | 'tone' | 'language' | 'font',
    label: string,
    options: readonly ToolOption[],
  ) =>
    options.length > 0 && (
      <OptionSelect
        label={label}
        options={options}
        selected={settings[name]}
        onSelect={(key) => state.set({ [name]: key })}
        disabled={disabled}
        data-testid={`presentation-${name}`}
      />
    )
  return (
    <>
      <QuantityStepper
        label={copyText('تعداد اسلاید')}
        quantity={settings.slidesCount}
        min={config.minSlides}
        max={config.maxSlides}
        onChange={(slidesCount) => state.set({ slidesCount })}
        disabled={disabled}
        data-testid="presentation-count"
      />
      {/* A text says by itself what it tells, and to whom. */}
      {form.inputType === 'topic' && select('audience', copyText('مخاطب'), config.audiences)}
      {form.inputType === 'topic' && select('presentationType', copyText('نوع ارائه'), config.types)}
      {select('tone', copyText('لحن'), config.tones)}
      {select('language', copyText('زبان'), config.languages)}
      <ThemeChoice
        config={config}
        selected={settings.theme}
        onSelect={disabled ? undefined : (theme) => state.set({ theme })}
      />
      {select('font', copyText('قلم'), config.fonts)}
      {config.aspectRatios.length >= 2 && (
        <SegmentedChoice
          name="aspect"
          items={config.aspectRatios.map(({ key, label }) => ({ value: key, label }))}
          selected={settings.aspectRatio}
          onSelect={(aspectRatio) => state.set({ aspectRatio })}
          disabled={disabled}
        />
      )}
      <SwitchLine
        title={copyText('یادداشت سخنران برای هر اسلاید')}
        checked={settings.speakerNotes}
        disabled={disabled}
        onChange={(speakerNotes) => state.set({ speakerNotes })}
        data-testid="presentation-notes"
      />
    </>
  )
}
