/*
 * Lets the user choose between no music, a library track and an uploaded piece, and set its gain.
 * The mode is read from the project's music settings on each render and decides which of the two
 * panels is mounted. A change of mode passes through chooseMusicMode, which builds the whole new
 * music setting. The gain is kept apart in the mix setting, so changing mode doesn't reset it.
 */
import { isNumber, readMapField, readStringField } from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { LabelledSlider } from '#ui/fields/Slider.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { IvrStepProps } from '../ivr-generator-state.ts'
import { musicSettings } from '../records/ivr-project.ts'
import { chooseMusicMode } from './choose-music-mode.ts'
import { MusicLibrary } from './MusicLibrary.tsx'
import { OwnMusic } from './OwnMusic.tsx'

/** What is heard under the voice, and how loud. */
export function MusicStep({ state }: IvrStepProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { project } = useNotifierState(state.document)
  const mode = readStringField(musicSettings(project), 'mode', 'none')
  const { gainRange } = config
  // The whole map is kept at hand because the slider writes mix back in full: spreading it first
  // preserves the other keys beside music_gain_db.
  const mix = readMapField(project.settings, 'mix')
  // A stored number wins over the configured default, and 0 stands in when there is neither. A
  // stored -17.6 becomes -18.
  const gain = Math.round(isNumber(mix.music_gain_db) ? mix.music_gain_db : (gainRange?.default ?? 0))

  return (
    <Column gap={16}>
      <OptionChipGroup
        label={copyText('موسیقی')}
        options={[
          { key: 'none', label: copyText('بدون موسیقی') },
          { key: 'library', label: copyText('کتابخانهٔ وارنلو') },
          ...(config.features.has('music_upload') ? [{ key: 'upload', label: copyText('موسیقی خودم') }] : []),
        ]}
        selected={mode}
        onChange={(mode) => state.changeSetting('music', chooseMusicMode(mode, config, project))}
        name="ivr-music"
      />
      {mode === 'library' && <MusicLibrary state={state} />}
      {mode === 'upload' && <OwnMusic state={state} />}
      {mode !== 'none' && gainRange && (
        <LabelledSlider
          label={copyText('بلندی موسیقی')}
          valueText={`${gain} dB`}
          min={gainRange.min}
          max={gainRange.max}
          step={1}
          value={clamp(gain, gainRange.min, gainRange.max)}
          onChange={(gain) => state.changeSetting('mix', { ...mix, music_gain_db: Math.round(gain) })}
          data-testid="ivr-gain"
        />
      )}
    </Column>
  )
}
