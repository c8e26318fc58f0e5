/*
 * Shows the usable AI credit in a card that leads to the AI account page. The balance arrives as a
 * finished label from the caller, so nothing is calculated or loaded here.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { type AiCreditBalance, hasNoAiCredit } from '#features/ai/hub/account/ai-account-summary.ts'
import { aiAccountLocation } from '#features/ai/hub/locations.ts'
import { AddIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'

/** What is left to chat with, and the way to more. */
export function CreditBar({ credits }: { credits: AiCreditBalance }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Used twice, as visible text and in the card's label, so that both say the same.
  const caption = copyText('اعتبار قابل استفاده')
  // The whole card is what one presses; the row with the plus sign is a mere hint without a
  // handler of its own. An exhausted balance turns the amount to the warning colour.
  return (
    <GlowCard
      data-testid="ai-credit-bar"
      glow={1}
      padding={{ x: 14, y: 8 }}
      label={`${caption}: ${credits.totalLabel}`}
      onPress={() => void navigator.push(aiAccountLocation)}
    >
      <Row gap={8}>
        <Column grow>
          <Text type="body-3">{caption}</Text>
          <FitText type="heading-3" weight={800} color={hasNoAiCredit(credits) ? 'warning' : 'text'}>
            {credits.totalLabel}
          </FitText>
          <Row gap={4} padding={{ y: 6 }}>
            <Icon icon={AddIcon} size={18} color="readable-accent" />
            <Text type="label-2" weight={700} color="readable-accent">
              {copyText('افزایش اعتبار')}
            </Text>
          </Row>
        </Column>
        <ArtImage artKey="ai_credit" size={84} />
      </Row>
    </GlowCard>
  )
}
