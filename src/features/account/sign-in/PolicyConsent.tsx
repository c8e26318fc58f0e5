import { appConfigProvider } from '#core/config/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './sign-in.module.css'

interface PolicyConsentProps {
  isAccepted: boolean
  onChange: (isAccepted: boolean) => void
}

export function PolicyConsent({ isAccepted, onChange }: PolicyConsentProps) {
  const copyText = useCopyText()
  return (
    <label className={styles.consent}>
      <Checkbox checked={isAccepted} onChange={(event) => onChange(event.currentTarget.checked)} />
      <Text onPage>
        {copyText('با ')}
        <PolicyLink name="terms" label={copyText('قوانین و مقررات')} />
        {copyText(' و ')}
        <PolicyLink name="privacy" label={copyText('حریم خصوصی')} />
        {copyText(' وارنلو موافقم.')}
      </Text>
    </label>
  )
}

/** Leads nowhere until the configuration names its address. */
function PolicyLink({ name, label }: { name: string; label: string }) {
  const address = useWatch(appConfigProvider, ({ value }) => value?.links.get(name))
  return (
    <button type="button" className={styles.link} onClick={() => address && void openInAppBrowser(address)}>
      {label}
    </button>
  )
}
