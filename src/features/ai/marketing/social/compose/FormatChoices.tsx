/*
 * Offers the choices that depend on the kind of post: duration, type and camera for a reel, type
 * and length for a caption. The config's `isReel` picks one of the two sets, and `buildRequest`
 * splits on the same flag, so a choice added here belongs in the matching branch there. Everything
 * chosen is written to the shared form.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'

interface FormatChoicesProps {
  state: SocialContentScreenState
  disabled: boolean
}

/** What kind of caption or script it is, and how long. */
export function FormatChoices({ state, disabled }: FormatChoicesProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // A duration typed in MoreSettings outranks the options here, as `chosenDuration` reads it
  // first. With "45" typed and the option "30" chosen, no option is marked and 45 is sent. Picking
  // an option therefore also clears the typed text; without that the pick would have no effect.
  if (config.isReel) {
    return (
      <>
        <TitledChoice
          name="duration"
          title={copyText('مدت')}
          options={config.reelDurations}
          selected={form.customDuration.trim() ? undefined : form.duration}
          onChange={(duration) => state.fill({ duration, customDuration: '' })}
          disabled={disabled}
        />
        {config.reelTypes.length > 0 && (
          <OptionSelect
            label={copyText('نوع ریلز')}
            options={config.reelTypes}
            selected={form.reelType}
            onSelect={(reelType) => state.fill({ reelType })}
            disabled={disabled}
            data-testid="reel-type"
          />
        )}
        <TitledChoice
          name="camera"
          title={copyText('تصویر')}
          options={config.cameraModes}
          selected={form.cameraMode}
          onChange={(cameraMode) => state.fill({ cameraMode })}
          disabled={disabled}
        />
      </>
    )
  }
  // The empty string stands in for a length not chosen yet. Without an entry for the key the line
  // below is left out; with a pair such as 80 and 150 it gives both as the range of words.
  const words = config.lengthWords.get(form.captionLength ?? '')
  return (
    <>
      {config.captionTypes.length > 0 && (
        <OptionSelect
          label={copyText('نوع کپشن')}
          options={config.captionTypes}
          selected={form.captionType}
          onSelect={(captionType) => state.fill({ captionType })}
          disabled={disabled}
          data-testid="caption-type"
        />
      )}
      <Column gap={8}>
        <TitledChoice
          name="length"
          title={copyText('طول')}
          options={config.captionLengths}
          selected={form.captionLength}
          onChange={(captionLength) => state.fill({ captionLength })}
          disabled={disabled}
        />
        {words && (
          <Text type="body-3" color="text-muted" onPage>
            {copyText('متن اصلی حدود {a} تا {b} کلمه', { a: words[0], b: words[1] })}
          </Text>
        )}
      </Column>
    </>
  )
}
