/*
 * Splits the suggestions of a reply into two kinds: insights, shown as plain lines to read, and
 * all others, shown as buttons that hand the whole suggestion to onSelect. Insights stand above
 * the buttons, and each label gets the direction that most of its text has, whatever the page's
 * own direction is.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiIcon, Icon, InfoIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirectionByMajority } from '#ui/text/text-direction.ts'
import type { ChatSuggestion } from '../records/message-records.ts'
import styles from './SuggestedActions.module.css'

interface SuggestedActionsProps {
  suggestions: readonly ChatSuggestion[]
  /**
   * Disables the action buttons; insights are not affected.
   */
  busy: boolean
  onSelect: (suggestion: ChatSuggestion) => void
}

/**
 * Limits the buttons only, not the insights.
 */
const mostActions = 4

/** How the conversation may go on. */
export function SuggestedActions({ suggestions, busy, onSelect }: SuggestedActionsProps) {
  const copyText = useCopyText()
  const insights = suggestions.filter(({ type }) => type === 'insight')
  // Filtering comes before cutting, so insights don't use up places: one insight and five actions
  // give the insight and the first four actions. A type other than 'insight' counts as an action.
  const actions = suggestions.filter(({ type }) => type !== 'insight').slice(0, mostActions)
  // Without this an empty section would remain, with a label that screen readers could announce.
  if (suggestions.length === 0) return null
  return (
    <section aria-label={copyText('اقدام‌های پیشنهادی')} className={styles.suggestions}>
      {insights.map(({ id, label }) => (
        <Row key={id} gap={4} align="start">
          <Icon icon={InfoIcon} size={16} color="text-secondary" />
          <Text type="body-3" dir={detectTextDirectionByMajority(label)}>
            {label}
          </Text>
        </Row>
      ))}
      {actions.length > 0 && (
        <Row wrap gap={8}>
          {actions.map((action) => (
            <button
              key={action.id}
              type="button"
              disabled={busy}
              className={styles.action}
              onClick={() => onSelect(action)}
            >
              <Icon icon={AiIcon} size={16} color="readable-accent" />
              <Text type="label-2" dir={detectTextDirectionByMajority(action.label)}>
                {action.label}
              </Text>
            </button>
          ))}
        </Row>
      )}
    </section>
  )
}
