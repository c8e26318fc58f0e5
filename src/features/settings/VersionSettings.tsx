/*
 * Shows the language, the app's version and a short form of the installation's id. It changes
 * nothing: the language is fixed text, and the rest comes from the device descriptor that the API
 * layer provides.
 */
import { deviceDescriptorProvider } from '#core/api/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { LanguagesIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { SettingsGroup } from '#ui/rows/SettingsGroup.tsx'
import { Text } from '#ui/text/Text.tsx'

export function VersionSettings() {
  const copyText = useCopyText()
  // Version '2.1.0' with build 57 would read "2.1.0 (57)". Of the id, the first eight characters
  // are passed on for showing and copying, not the whole.
  const { appVersion, appBuild, deviceId } = useWatch(deviceDescriptorProvider)
  return (
    <SettingsGroup caption={copyText('زبان و نسخه')}>
      <ActionRow
        title={copyText('زبان')}
        icon={LanguagesIcon}
        trailing={<Text color="text-secondary">{copyText('فارسی')}</Text>}
      />
      <Column padding={{ x: 16, y: 12 }}>
        <LabelValueRow label={copyText('نسخه')}>
          <MonoCopyText text={`${appVersion} (${appBuild})`} />
        </LabelValueRow>
        <LabelValueRow label={copyText('شناسهٔ نصب')}>
          <MonoCopyText text={deviceId.slice(0, 8)} copyable />
        </LabelValueRow>
      </Column>
    </SettingsGroup>
  )
}
