/*
 * Draws the card at the top of the AI home page, with a button to a new chat and a picture. What
 * it adds depends on the account: placeholders while it is awaited, the welcome credit if there is
 * one to fetch, and otherwise nothing. The layout follows the measured width of the card's
 * content.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { AiAccountSummary } from '#features/ai/hub/account/ai-account-summary.ts'
import { newChatLocation } from '#features/ai/hub/locations.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { AiIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useElementSize } from '#ui/layout/use-element-size.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AiHomeHero.module.css'
import { WelcomeCreditChip } from './WelcomeCreditChip.tsx'

/** The greeting, which starts a conversation and has new users fetch their free credits. */
export function AiHomeHero({ account, isAwaited }: { account?: AiAccountSummary; isAwaited: boolean }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The ref sits on the div inside the card, so the width is that of the content without the
  // card's padding, not that of the window.
  const { width, ref } = useElementSize()
  // One threshold switches both the layout and the picture: at 519 the card is narrow with a
  // picture of 220, at 520 it is wide with one of 320.
  const isWide = width >= 520
  // Undefined both when there is no account and when its bonus can't be fetched, so the chip and
  // the sentence about the models need no check of their own for that.
  const bonus = account?.welcomeBonus.available ? account.welcomeBonus : undefined
  // The placeholders depend on isAwaited alone. It has to be false once the account is passed, or
  // they would stand beside the real chip.
  return (
    <GlowCard glow={1} radius={28} padding={20} data-testid="ai-hero">
      <div ref={ref} className={isWide ? styles.wide : styles.narrow}>
        <Column gap={8}>
          <Row gap={8}>
            <Icon icon={AiIcon} size={30} color="readable-accent" />
            <Text type="heading-4" weight={900}>
              {copyText('وارنلو AI')}
            </Text>
          </Row>
          <Text as="h2" type="heading-3" weight={900} lineHeight={1.4}>
            {copyText('هوش مصنوعی، همیشه کنار شما')}
          </Text>
          <Text color="text-secondary" lineHeight={1.7}>
            {copyText('با مدل‌های پیشرفته گفتگو کنید، محتوا بسازید و از ابزارهای هوشمند استفاده کنید.')}
          </Text>
          <Row gap={12} wrap padding={{ top: 8 }}>
            <PrimaryButton
              label={copyText('شروع گفتگو')}
              height={52}
              fullWidth={false}
              onPress={opening(navigator, newChatLocation)}
            />
            {bonus && <WelcomeCreditChip bonus={bonus} />}
            {isAwaited && <SkeletonBlock width={148} height={52} radius={999} />}
          </Row>
          {isAwaited && <SkeletonBlock width="80%" height={22} />}
          {bonus && account?.freePlan?.allModels && (
            <Text type="body-3" weight={600} color="text">
              {copyText('با این اعتبار همهٔ مدل‌ها را می‌توانید امتحان کنید.')}
            </Text>
          )}
        </Column>
        <ArtImage artKey="ai_hero" size={isWide ? 320 : 220} />
      </div>
    </GlowCard>
  )
}
