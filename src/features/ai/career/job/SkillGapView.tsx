/*
 * Shows the outcome of comparing a posting with the user's data as one card: matched skills as
 * success chips, missing ones as warning chips, then the messages as info lines. Names and
 * messages double as React keys, so each must be unique within its own list. Names pass through
 * `wrapLtrRuns`, because Latin skill names stand inside a right-to-left page.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { CheckIcon, InfoIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SkillGap } from '../resume-quality.ts'

/** What a posting asks for, beside what the user can do. */
export function SkillGapView({ skillGap: { matched, missing, messages } }: { skillGap: SkillGap }) {
  const copyText = useCopyText()
  // Each group below hides itself when it is empty, but the card around them would still be drawn,
  // so with nothing in any of the three lists the component renders nothing. One message without
  // any skills is enough to show the card.
  if (matched.length + missing.length + messages.length === 0) return null
  return (
    <AppCard padding={16} data-testid="skill-gap">
      <Column gap={16}>
        {matched.length > 0 && (
          <Column gap={10}>
            <Text type="heading-6">{copyText('در اطلاعات شما هست')}</Text>
            <Row wrap gap={8}>
              {matched.map(({ name }) => (
                <span key={name} data-testid={`matched-${name}`}>
                  <ToneChip tone="success" icon={CheckIcon} label={wrapLtrRuns(name)} />
                </span>
              ))}
            </Row>
          </Column>
        )}
        {missing.length > 0 && (
          <Column gap={10}>
            <Text type="heading-6" color="warning">
              {copyText('در اطلاعات شما نیست (اضافه نشد)')}
            </Text>
            <Row wrap gap={8}>
              {missing.map(({ name }) => (
                <span key={name} data-testid={`missing-${name}`}>
                  <ToneChip tone="warning" icon={WarningIcon} label={wrapLtrRuns(name)} />
                </span>
              ))}
            </Row>
          </Column>
        )}
        {messages.map((message) => (
          <ToneLine key={message} icon={InfoIcon} tone="info">
            {message}
          </ToneLine>
        ))}
      </Column>
    </AppCard>
  )
}
