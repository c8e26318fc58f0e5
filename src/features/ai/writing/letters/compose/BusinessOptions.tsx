/*
 * Shows a switch for the business mode and, while it is on, either a choice of brand profile or a
 * button that leads to the profiles. It keeps no state of its own: the options come in as props,
 * and each change goes out through onChange.
 */
import { Store } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { brandProfilesProvider } from '#features/ai/marketing/brand-profiles.ts'
import { brandProfilesLocation } from '#features/ai/marketing/locations.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { CommunicationComposeOptions } from './compose-options.ts'

interface BusinessOptionsProps {
  options: CommunicationComposeOptions
  onChange: (change: Partial<CommunicationComposeOptions>) => void
  /** Of the sheet that this stands in. */
  close: () => void
}

/** Has the text written in the manner of the user's brand. */
export function BusinessOptions({ options, onChange, close }: BusinessOptionsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Undefined until loaded, which is kept apart from an empty list: only a known length of 0
  // brings the button, while unloaded profiles give a choice with the default alone. A chosen id
  // that is not in the list also shows as the default, but stays in the options until the user
  // selects something.
  const profiles = useWatch(brandProfilesProvider).value?.profiles
  const { isBusiness, brandProfileId = '' } = options
  const openProfiles = () => {
    // The sheet goes first, so that it does not stay over the page that is opened.
    close()
    void navigator.push(brandProfilesLocation)
  }
  return (
    <Column gap={12}>
      <SwitchLine
        title={copyText('حالت کسب‌وکار')}
        subtitle={copyText('لحن، واژه‌ها و نام برند از پروفایل برند شما')}
        checked={isBusiness}
        onChange={(checked) => onChange({ isBusiness: checked })}
        data-testid="communication-business"
      />
      {isBusiness &&
        (profiles?.length === 0 ? (
          <AppButton
            variant="ghost"
            icon={Store}
            label={copyText('ساخت پروفایل برند')}
            onPress={openProfiles}
            data-testid="communication-brands"
          />
        ) : (
          <OptionSelect
            label={copyText('پروفایل برند')}
            options={[
              { key: '', label: copyText('پروفایل پیش‌فرض') },
              ...(profiles ?? []).map(({ id, name }) => ({ key: id, label: name })),
            ]}
            selected={profiles?.some(({ id }) => id === brandProfileId) ? brandProfileId : ''}
            onSelect={(id) => onChange({ brandProfileId: id || undefined })}
            data-testid="communication-brand"
          />
        ))}
    </Column>
  )
}
