/*
 * Draws a card that leads to the live voice page. The card as a whole takes the press: the orb,
 * the texts and the chevron inside it have no handlers of their own, and the orb is held idle and
 * inactive as mere decoration.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { liveVoiceLocation } from '#features/ai/hub/locations.ts'
import { AiOrb } from '#ui/effects/AiOrb.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ChevronBadge } from '#ui/surfaces/ChevronBadge.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

/** The way to a conversation by voice. */
export function LiveVoiceEntryCard() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Names the pressable card and is its visible heading too, so a change of wording reaches both.
  const title = copyText('گفت‌وگوی زنده')
  return (
    <GlowCard
      glow={0.6}
      radius={22}
      padding={{ x: 12, y: 8 }}
      label={title}
      onPress={opening(navigator, liveVoiceLocation())}
    >
      <Row gap={8}>
        <AiOrb mood="idle" size={92} isActive={false} />
        <Column grow gap={2}>
          <Text type="heading-5" weight={800}>
            {title}
          </Text>
          <Text type="body-3" lineHeight={1.5}>
            {copyText('با صدای خودتان با هوش مصنوعی حرف بزنید؛ با صدای زن یا مرد پاسخ می‌شنوید.')}
          </Text>
        </Column>
        <ChevronBadge size={36} />
      </Row>
    </GlowCard>
  )
}
