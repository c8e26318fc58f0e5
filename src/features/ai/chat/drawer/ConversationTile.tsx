/*
 * Draws one conversation as a card that can be pressed: the model's logo, the title, and below it
 * the model's name and the time of the last activity. Unread ones stand out by a heavier title and
 * a pill.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { ForwardIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import { readingDirection } from '#ui/text/text-direction.ts'
import { ModelLogo } from '../ModelLogo.tsx'
import type { ConversationSummary } from './conversation-summary.ts'

interface ConversationTileProps {
  conversation: ConversationSummary
  onPress: () => void
}

export function ConversationTile({ conversation, onPress }: ConversationTileProps) {
  const copyText = useCopyText()
  const { id, logo, modelLabel, activityAt, unread } = conversation
  // The title may be an empty string, which ?? would let through.
  const title = conversation.title || copyText('گفت‌وگوی بدون عنوان')
  // Either fact may be missing. With a model label and no time, just the label remains; with
  // neither, the line is left out.
  const facts = [modelLabel, activityAt && relativeTimeText(activityAt)].filter(Boolean)
  // The label names the unread state in words, since weight and colour say nothing to a screen
  // reader. The reading direction comes from the title that is shown, the substitute included.
  return (
    <AppCard
      data-testid={`conversation-${id}`}
      padding={12}
      label={unread ? `${title}${copyText('، خوانده‌نشده')}` : title}
      onPress={onPress}
    >
      <Row gap={12}>
        <ModelLogo logo={logo} size={36} />
        <Column grow>
          <Text type="heading-6" weight={unread ? 800 : 700} lines={2} dir={readingDirection(title)}>
            {title}
          </Text>
          <Row gap={8} wrap>
            {facts.length > 0 && (
              <Text type="label-3" color="text-muted">
                <Facts of={facts} />
              </Text>
            )}
            {unread && <TonePill label={copyText('پاسخ تازه')} tone="accent" />}
          </Row>
        </Column>
        <Icon icon={ForwardIcon} size={16} color="text-muted" />
      </Row>
    </AppCard>
  )
}
