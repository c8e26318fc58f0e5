/*
 * Joins the loaded store settings with the state of the form that edits them. The two are kept
 * apart up to the form, so a reload of the settings doesn't replace what was typed.
 */
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { StoreSettingsForm } from './StoreSettingsForm.tsx'
import { sellerSettingsProvider } from './settings-repository.ts'
import { StoreSettingsFormState } from './store-settings-form-state.ts'

/**
 * The hooks stand in an inner component so that they run beneath PerSession, not beside it.
 */
export const SellerSettingsPage = () => (
  <PerSession>
    <SettingsPage />
  </PerSession>
)

function SettingsPage() {
  const copyText = useCopyText()
  const container = useContainer()
  const settings = useWatch(sellerSettingsProvider)
  // Made before the settings have loaded, and therefore without them; they are handed over on
  // submit.
  const [state, form] = useNotifier(() => new StoreSettingsFormState(container))
  return (
    <SellerPageScaffold title={copyText('تنظیمات فروشگاه')}>
      <AsyncValueView value={settings} onRetry={() => container.invalidate(sellerSettingsProvider)}>
        {(loaded) => <StoreSettingsForm settings={loaded} state={state} form={form} />}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}
