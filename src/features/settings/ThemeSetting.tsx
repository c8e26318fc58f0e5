/*
 * Lets the user choose between dark, light and the system's theme. The chosen value goes to the
 * notifier's setMode, and the selection shown is read back from the same provider, so no copy of
 * it is kept here.
 */
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { themeModeProvider } from '#core/theme/theme-mode.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { DarkIcon, LightIcon, SmartphoneIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SettingsGroup } from '#ui/rows/SettingsGroup.tsx'

export function ThemeSetting() {
  const copyText = useCopyText()
  // The selected segment must equal one of the item values below.
  const mode = useWatch(themeModeProvider)
  // setMode's result is discarded with void, so nothing here waits for it.
  const notifier = useWatch(themeModeProvider.notifier)
  return (
    <SettingsGroup caption={copyText('ظاهر')}>
      <Column padding={12}>
        <SegmentedChoice
          name="theme"
          selected={mode}
          onSelect={(chosen) => void notifier.setMode(chosen)}
          items={[
            { value: 'dark', label: copyText('تیره'), icon: DarkIcon },
            { value: 'light', label: copyText('روشن'), icon: LightIcon },
            { value: 'system', label: copyText('سیستم'), icon: SmartphoneIcon },
          ]}
        />
      </Column>
    </SettingsGroup>
  )
}
