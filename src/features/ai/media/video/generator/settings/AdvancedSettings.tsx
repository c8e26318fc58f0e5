/*
 * Offers the rarer settings in a card that folds away: camera motion, what to leave out, a seed
 * and how closely to follow the text. The chosen model decides which of them appear, and with none
 * the card is gone. Values come from the generator's state and go back through `state.set`; only
 * the slider holds a value of its own while it is being dragged.
 */
import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { LabelledSlider } from '#ui/fields/Slider.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CfgScaleRange } from '../../video-model.ts'
import type { GeneratorPartProps, VideoGeneratorState } from '../video-generator-state.ts'

/** Settings that most leave to the model. */
export function AdvancedSettings({ state }: GeneratorPartProps) {
  const copyText = useCopyText()
  const { settings } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { cameraMotions, cameraMotionLabels, hasNegativePrompt, hasSeed, cfgScale } = state.model
  // Only a running action counts here, not an upload, since these settings don't change the
  // project's files. The two text fields stay open even then.
  const isBusy = action !== undefined
  // Stands after the hooks, which React needs to run in the same order at each render, whatever
  // the model offers.
  if (!cameraMotions.length && !hasNegativePrompt && !hasSeed && !cfgScale) return null
  // A motion without a label is shown by its key.
  const motions = cameraMotions.map((key) => ({ key, label: cameraMotionLabels.get(key) ?? key }))
  return (
    <AppCard padding={{ x: 16, y: 4 }}>
      <Expander title={<Text type="heading-6">{copyText('تنظیمات پیشرفته')}</Text>} data-testid="video-advanced">
        <Column gap={16} padding={{ top: 8, bottom: 12 }}>
          {motions.length > 0 && (
            <Column gap={8}>
              <Text type="label-2">{copyText('حرکت دوربین')}</Text>
              <OptionChipGroup
                name="video-camera"
                label={copyText('حرکت دوربین')}
                options={motions}
                selected={settings.cameraMotion}
                noneLabel={copyText('خودکار')}
                disabled={isBusy}
                onChange={(key) => state.set({ cameraMotion: key ?? null })}
              />
            </Column>
          )}
          {hasNegativePrompt && (
            <ProseField
              label={copyText('چه چیزهایی در ویدئو نباشد (اختیاری)')}
              value={settings.negativePrompt}
              maxLines={2}
              onChange={(negativePrompt) => state.set({ negativePrompt })}
              data-testid="video-negative"
            />
          )}
          {hasSeed && (
            <AppTextField
              label={copyText('عدد ثابت برای تکرار نتیجه (اختیاری)')}
              value={settings.seed}
              dir="ltr"
              inputMode="numeric"
              onChange={(seed) => state.set({ seed: seed.replace(/\D/g, '') })}
              data-testid="video-seed"
            />
          )}
          {cfgScale && <Closeness key={settings.cfgScale} range={cfgScale} state={state} disabled={isBusy} />}
        </Column>
      </Expander>
    </AppCard>
  )
}

interface ClosenessProps {
  range: CfgScaleRange
  state: VideoGeneratorState
  disabled: boolean
}

/** The price is asked again only once the finger has let go. */
function Closeness({ range: { min, max, usual }, state, disabled }: ClosenessProps) {
  const copyText = useCopyText()
  // A local copy that moves with the finger; `onRelease` alone writes to the shared state. The
  // initial value is read only on mounting, so the parent uses `cfgScale` as the `key`: a change
  // from elsewhere mounts the slider anew. `??` keeps a chosen 0, and `usual` stands in only while
  // nothing is set.
  const [value, setValue] = useState(state.state.settings.cfgScale ?? usual)
  return (
    <LabelledSlider
      label={copyText('پایبندی به توضیح')}
      value={value}
      min={min}
      max={max}
      valueText={value.toFixed(1)}
      disabled={disabled}
      onChange={setValue}
      onRelease={(cfgScale) => state.set({ cfgScale })}
      data-testid="video-cfg"
    />
  )
}
