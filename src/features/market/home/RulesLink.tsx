/*
 * Shows a centred button that opens the given address in the browser, or nothing without one.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DocumentIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { openBrowserLink } from '../open-market-web-link.ts'

/** To the rules of the marketplace, once their address is known. */
export function RulesLink({ address }: { address: string | null | undefined }) {
  // Stands before the early return because React needs the same hooks on every render, and the
  // address may arrive later.
  const copyText = useCopyText()
  // Null, undefined and an empty address end here alike.
  if (!address) return null
  return (
    <Row justify="center">
      <AppButton
        variant="ghost"
        fullWidth={false}
        icon={DocumentIcon}
        label={copyText('قوانین بازار')}
        onPress={() => void openBrowserLink(address)}
      />
    </Row>
  )
}
