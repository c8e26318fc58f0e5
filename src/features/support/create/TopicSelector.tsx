/*
 * Shows the topic of the ticket as a card that can be pressed. It keeps no choice itself: the
 * press goes to the caller, and the chosen topic comes back as a prop.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ExpandIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { topicVisualFor } from '../support-icons.ts'
import type { SupportCategory } from '../support-overview.ts'

interface TopicSelectorProps {
  /**
   * Undefined until a topic is chosen, and also when the chosen id is not among the current
   * categories. The card then loses its glow and shows the muted prompt in place of a name.
   */
  chosen: SupportCategory | undefined
  disabled: boolean
  onPress: () => void
}

export function TopicSelector({ chosen, disabled, onPress }: TopicSelectorProps) {
  const copyText = useCopyText()
  return (
    <GlowCard
      data-testid="ticket-topic"
      radius={16}
      padding={10}
      glow={chosen ? 0.8 : 0}
      label={chosen?.name ?? copyText('انتخاب موضوع')}
      disabled={disabled}
      onPress={onPress}
    >
      <Row gap={12}>
        <IconBadge icon={topicVisualFor(chosen?.name).icon} size={38} />
        <Text type="body-1" color={chosen ? 'text' : 'text-secondary'} lines={1} style={{ flex: 1 }}>
          {chosen?.name ?? copyText('انتخاب موضوع…')}
        </Text>
        <Icon icon={ExpandIcon} size={20} color="text-muted" />
      </Row>
    </GlowCard>
  )
}
