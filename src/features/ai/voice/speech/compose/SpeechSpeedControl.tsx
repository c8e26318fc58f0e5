/*
 * Lets the user set the reading speed with a slider, with chips for ready-made speeds, or with
 * both. The speed lives in the shared state: slider and chips write it through setSpeed and are
 * drawn from the value that comes back, so they follow each other. A config without a range turns
 * the slider into a plain line that still shows the speed.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { LabelledSlider } from '#ui/fields/Slider.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { formatSpeedFactor } from '../../speech-speed.ts'
import { clampSpeed } from '../text-to-speech-config.ts'
import type { TextToSpeechState } from '../text-to-speech-state.ts'

/** How fast the text is read. */
export function SpeechSpeedControl({ state, disabled }: { state: TextToSpeechState; disabled: boolean }) {
  const copyText = useCopyText()
  // The slider gets the speed clamped to the config, while the text beside it formats the speed as
  // it is held.
  const { config, speed } = useNotifierState(state)
  // With equal bounds, such as 1 and 1, there is nothing to slide and only text is shown. A chip
  // counts as selected within 0.001 of the speed, so a 1.15 reached in steps of 0.05 still matches
  // despite float rounding.
  const { minSpeed, maxSpeed, speeds } = config
  return (
    <Column gap={4}>
      {maxSpeed > minSpeed ? (
        <LabelledSlider
          label={copyText('سرعت')}
          valueText={formatSpeedFactor(speed)}
          value={clampSpeed(config, speed)}
          min={minSpeed}
          max={maxSpeed}
          step={0.05}
          disabled={disabled}
          onChange={(value) => state.setSpeed(value)}
          data-testid="speech-speed"
        />
      ) : (
        <Row justify="between">
          <Text type="label-2">{copyText('سرعت')}</Text>
          <Text type="label-2" color="text-secondary">
            {formatSpeedFactor(speed)}
          </Text>
        </Row>
      )}
      {speeds.length >= 2 && (
        // From slow to fast, as on the slider above, whose middle is far beyond the usual speed.
        <Row wrap gap={8} style={{ flexDirection: 'row-reverse' }}>
          {speeds.map(({ key, label, value }) => (
            <SelectChip
              key={key}
              label={label}
              selected={Math.abs(speed - value) < 0.001}
              disabled={disabled}
              onPress={() => state.setSpeed(value)}
              data-testid={`speed-${key}`}
            />
          ))}
        </Row>
      )}
    </Column>
  )
}
