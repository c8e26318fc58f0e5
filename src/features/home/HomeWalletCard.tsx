/*
 * Shows the wallet balance on a card with two destinations: the card itself opens the wallet, and
 * the button inside it opens the top-up page. Both values come from HomeSections as props, so the
 * card changes when the home data does and loads nothing itself.
 */
import type { Money } from '#core/api/money.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './HomeWalletCard.module.css'

interface HomeWalletCardProps {
  /**
   * Required, with no empty state for it here: HomeSections leaves the whole card out when there
   * is no wallet.
   */
  balance: Money
  /**
   * Text made by the server and shown as it comes. Null and an empty string both drop the line
   * about AI credits, label included.
   */
  aiCreditsLabel: string | null
}

export function HomeWalletCard({ balance, aiCreditsLabel }: HomeWalletCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The top-up button is a child of the pressable card, so a change to how either handles presses
  // has to be tried on both destinations.
  return (
    <Pressable className={styles.card} onPress={opening(navigator, '/wallet')}>
      <ArtImage artKey="wallet" size={48} />
      <div className={styles.room}>
        <div className={styles.texts}>
          <div>
            <Text type="body-3">{copyText('موجودی کیف پول')}</Text>
            <MoneyText money={balance} type="heading-3" weight={800} />
          </div>
          {aiCreditsLabel && (
            <Text type="body-3" color="text-muted" lines={2} className={styles.credits}>
              {copyText('اعتبار هوش مصنوعی: ')}
              {aiCreditsLabel}
            </Text>
          )}
          <div className={styles.topUp}>
            <PrimaryButton
              label={copyText('شارژ')}
              icon={AddIcon}
              height={40}
              fullWidth={false}
              onPress={opening(navigator, '/wallet/top-up')}
            />
          </div>
        </div>
      </div>
    </Pressable>
  )
}
