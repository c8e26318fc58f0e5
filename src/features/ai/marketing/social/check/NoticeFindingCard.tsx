/*
 * Shows one finding of the check with its evidence, labels and source, and offers to fix or
 * dismiss it. Which buttons appear depends on the callbacks handed in; which of them work at the
 * moment depends on `busyKey`, shared by all the cards of a panel. The card holds no state, so a
 * finding that was fixed or dismissed changes here only when the parent passes a new notice.
 */
import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon, Icon, InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './check.module.css'
import type { PrePublishNotice } from './pre-publish-check.ts'
import { SourceLine } from './SourceLine.tsx'
import { StatusBadge } from './StatusBadge.tsx'

interface NoticeFindingCardProps {
  notice: PrePublishNotice
  /** The first that can be mended: the others wait for it. */
  isNext: boolean
  /** What runs for one of the notices; until that has ended all others wait. */
  busyKey?: string
  /** For whoever waits too long until it is mended. */
  wayOut?: ReactNode
  /** Only where it can be mended. */
  onFix?: () => void
  /**
   * Left out for a notice that is already dismissed, which takes the button away.
   */
  onDismiss?: () => void
}

/** One thing to look at before the post is published. */
export function NoticeFindingCard({ notice, isNext, busyKey, wayOut, onFix, onDismiss }: NoticeFindingCardProps) {
  const copyText = useCopyText()
  // `key` has to be unique among the notices shown together, as it ties `busyKey` to one card and
  // forms the test ids.
  const { key, severity, title, message, evidence, ruleTypeLabel, categoryLabel, dismissed } = notice
  // `busyKey` is the action, a dash and the notice's key. With 'fix-a1', the fix button of card a1
  // shows loading and keeps its handler, while its dismiss button and both buttons of the other
  // cards lose theirs. The way out appears beside a running fix, not beside a running dismissal.
  const isBusy = busyKey !== undefined
  // A dismissed notice stays in the list with a style and a pill of its own, so the user can still
  // read what was set aside.
  return (
    <div className={dismissed ? styles.dismissed : undefined}>
      <AppCard padding={16} data-testid={`notice-${key}`}>
        <Column gap={10}>
          <Row gap={10} align="start">
            {severity === 'info' ? <Icon icon={InfoIcon} size={22} color="info" /> : <StatusBadge status={severity} />}
            <Column grow gap={4}>
              <Text type="heading-6" lineHeight={1.6}>
                {wrapLtrRuns(title)}
              </Text>
              {message && (
                <Text color="text-secondary" lineHeight={1.8}>
                  {wrapLtrRuns(message)}
                </Text>
              )}
              {evidence && (
                <Text type="body-3" color="text-muted">
                  {copyText('مورد پیداشده: «{e}»', { e: wrapLtrRuns(evidence) })}
                </Text>
              )}
            </Column>
          </Row>
          <Row wrap gap={6}>
            {ruleTypeLabel && <TonePill label={ruleTypeLabel} tone="info" />}
            {categoryLabel && <TonePill label={categoryLabel} tone="neutral" />}
            {dismissed && <TonePill label={copyText('نادیده گرفته شد')} tone="neutral" />}
          </Row>
          <SourceLine {...notice} />
          {(onFix || onDismiss) && (
            <Row wrap gap={8}>
              {onFix && (
                <Column grow="10rem">
                  <AppButton
                    variant={isNext ? 'primary' : 'secondary'}
                    icon={AiIcon}
                    label={copyText('اصلاح پیشنهادی')}
                    loading={busyKey === `fix-${key}`}
                    onPress={isBusy && busyKey !== `fix-${key}` ? undefined : onFix}
                    data-testid={`notice-fix-${key}`}
                  />
                </Column>
              )}
              {busyKey === `fix-${key}` && wayOut}
              {onDismiss && (
                <AppButton
                  variant="ghost"
                  fullWidth={false}
                  label={copyText('نادیده بگیر')}
                  loading={busyKey === `dismiss-${key}`}
                  onPress={isBusy && busyKey !== `dismiss-${key}` ? undefined : onDismiss}
                  data-testid={`notice-dismiss-${key}`}
                />
              )}
            </Row>
          )}
        </Column>
      </AppCard>
    </div>
  )
}
