/*
 * Draws a card with a short pitch for selling and a button to the seller panel. The card shows for
 * guests too; whether somebody is signed in matters only at the press, when requireSignIn gets the
 * navigator, that answer and the way to the panel.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { requireSignIn, useIsSignedIn } from '#features/account/navigation.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Icon, StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { sellerPanelLocation } from '../locations.ts'

/** Tells buyers that they can sell here, too. */
export function SellInvitation() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isSignedIn = useIsSignedIn()
  // Runs only when requireSignIn calls it. Pushing the panel straight from the button would skip
  // the question of signing in.
  const openPanel = () => void navigator.push(sellerPanelLocation)
  return (
    <AppCard padding={16}>
      <Column gap={8}>
        <Row gap={8}>
          <Icon icon={StoreIcon} color="readable-accent" />
          <Text as="h2" type="heading-5">
            {copyText('در وارنلو بفروشید')}
          </Text>
        </Row>
        <Text color="text-secondary">
          {copyText(
            'گیفت کارت، کلید بازی و لایسنس خود را به خریداران وارنلو بفروشید؛ پرداخت ریالی خریداران، حل اختلاف و تسویهٔ شفاف با ما.',
          )}
        </Text>
        <AppButton
          variant="secondary"
          icon={StoreIcon}
          label={copyText('پنل فروشنده')}
          onPress={() => requireSignIn(navigator, isSignedIn, openPanel)}
        />
      </Column>
    </AppCard>
  )
}
