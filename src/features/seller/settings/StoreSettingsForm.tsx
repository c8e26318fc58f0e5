/*
 * Draws the settings page as a column of sections above one save button. The sections share the
 * same props, and their inputs show the loaded values with the seller's edits laid over them. A
 * change goes to the form state as a partial update and comes back with the next render, so no
 * section holds input itself. Saving passes the loaded settings along, because the form state
 * doesn't have them.
 */
import { Save } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Switch } from '#ui/fields/Switch.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { IntroductionFields } from '../IntroductionFields.tsx'
import { SolarDateField } from '../SolarDateField.tsx'
import { hoursErrorOf } from '../seller-form-state.ts'
import { WorkingHoursEditor } from '../WorkingHoursEditor.tsx'
import { StorePictureCard } from './StorePictureCard.tsx'
import { editedSettings, type StoreSettingsProps } from './store-settings-form-state.ts'

export function StoreSettingsForm(props: StoreSettingsProps) {
  const copyText = useCopyText()
  const { settings, state, form } = props
  // The hours editor takes one message for the whole week, so hoursErrorOf picks the first error
  // called "working_hours" or lying below it, such as "working_hours.sat".
  const { errors, refusals, saving } = state
  // The edited hours if there are any, else the loaded ones. The editor hands back a complete set,
  // which replaces the former one in the edits and isn't merged day by day.
  const { hours } = editedSettings(settings, state.fields)
  // Takes the count and not the errors: it rises by one with each refusal, so a second refusal
  // with the very same errors is still a new value.
  const sections = useRefusalReveal(refusals)
  return (
    <div ref={sections}>
      <StorePictureCard {...props} />
      <IntroductionSection {...props} />
      <SectionCard title={copyText('ساعت پاسخگویی')}>
        <WorkingHoursEditor
          hours={hours}
          onChange={(changed) => form.change({ hours: changed })}
          error={hoursErrorOf(errors)}
        />
      </SectionCard>
      <VacationSection {...props} />
      {settings.notify.length > 0 && <NoticesSection {...props} />}
      <div style={{ marginBlockStart: 20 }}>
        <AppButton
          data-testid="settings-save"
          icon={Save}
          label={copyText('ذخیرهٔ تنظیمات')}
          haptic
          loading={saving}
          onPress={() => void form.submit(settings)}
        />
      </div>
    </div>
  )
}

/**
 * Errors are looked up by the server's names, such as "store_name", while changes use those of the
 * edits, such as storeName. The address line depends on the slug: if that is empty, nothing is
 * shown even when there is a url.
 */
function IntroductionSection({ settings, state, form }: StoreSettingsProps) {
  const copyText = useCopyText()
  const { errors } = state
  // IntroductionFields gets this whole record, and its changes are merged into the edits as they
  // come, so the keys it reports have to be those of SettingsFields.
  const edited = editedSettings(settings, state.fields)
  return (
    <SectionCard title={copyText('معرفی فروشگاه')}>
      <Column gap={16}>
        <Column gap={4}>
          <AppTextField
            data-testid="settings-name"
            label={copyText('نام فروشگاه')}
            value={edited.storeName}
            onChange={(text) => form.change({ storeName: text })}
            error={errors.get('store_name')}
            maxLength={60}
            keepsDigits
          />
          {settings.slug && (
            <Text
              type="body-3"
              mono
              dir="ltr"
              color="text-muted"
              style={{ paddingInline: 12, overflowWrap: 'anywhere' }}
            >
              {settings.url ?? settings.slug}
            </Text>
          )}
        </Column>
        <IntroductionFields introduction={edited} errors={errors} onChange={(change) => form.change(change)} />
      </Column>
    </SectionCard>
  )
}

/**
 * The callout follows onVacation, which is what the server said at the last load, while the date
 * field follows the edits. Clearing the date therefore leaves the callout standing until the
 * settings are saved and loaded again.
 */
function VacationSection({ settings, state, form }: StoreSettingsProps) {
  const copyText = useCopyText()
  // An empty text stands for no vacation and is sent as null.
  const { vacationUntil } = editedSettings(settings, state.fields)
  return (
    <SectionCard title={copyText('مرخصی')}>
      <Column gap={16}>
        {settings.onVacation && <CalloutCard tone="warning" message={copyText('فروشگاه شما اکنون در مرخصی است.')} />}
        <Text color="text-muted">
          {copyText('محصولات تا این تاریخ نمایش داده نمی‌شوند. برای پایان مرخصی، تاریخ را پاک کنید.')}
        </Text>
        <SolarDateField
          data-testid="settings-vacation"
          label={copyText('در مرخصی تا تاریخ')}
          value={vacationUntil}
          onChange={(date) => form.change({ vacationUntil: date })}
          error={state.errors.get('vacation_until')}
        />
      </Column>
    </SectionCard>
  )
}

/**
 * Which switches there are, and in what order, is decided by the loaded options; the edits only
 * say how they stand. An edit for a key that the server no longer lists has no switch here.
 */
function NoticesSection({ settings, state, form }: StoreSettingsProps) {
  const copyText = useCopyText()
  // Holds an entry for each loaded option, so the fallback to false below only satisfies the type
  // of Map.get.
  const { notify } = editedSettings(settings, state.fields)
  return (
    <SectionCard title={copyText('اعلان‌ها')}>
      {settings.notify.map(({ key, label }) => (
        <Row key={key} as="label" gap={12} padding={{ y: 8 }} justify="between">
          <Text>{label}</Text>
          <Switch
            data-testid={`settings-notify-${key}`}
            checked={notify.get(key) ?? false}
            disabled={state.saving}
            onChange={(event) => form.switchNotice(key, event.currentTarget.checked)}
          />
        </Row>
      ))}
    </SectionCard>
  )
}
