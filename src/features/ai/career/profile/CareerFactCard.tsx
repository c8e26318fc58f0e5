/*
 * Draws one profile entry as a card that can be edited, removed and, while it needs review,
 * confirmed. The texts are derived from the fact, its section and the config on each render, and
 * the card holds no state: each press goes to a callback of the parent, which has to pass in the
 * changed fact. `needsReview` alone switches the warning colours and the confirmation row.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CheckIcon, DeleteIcon, EditIcon, Icon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CareerFact } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'
import { factPeriodText, factSubtitle, factTitle, uncertainFieldsText } from '../fact-texts.ts'

interface CareerFactCardProps {
  /**
   * Needed beside the fact because the title and subtitle are worked out per section.
   */
  section: string
  fact: CareerFact
  config: CareerToolConfig
  /**
   * Blocks the card as a whole and also takes the handlers from its buttons, so no change can be
   * started from it meanwhile.
   */
  disabled: boolean
  /**
   * Called from two places: a press on the card and the edit icon.
   */
  onEdit: () => void
  onRemove: () => void
  /**
   * Can be reached only while the fact needs review, since its button is in the row that
   * disappears afterwards.
   */
  onConfirm: () => void
}

/** One entry of the profile. What was only guessed stands out until it is confirmed. */
export function CareerFactCard(props: CareerFactCardProps) {
  const { section, fact, config, disabled, onEdit, onRemove, onConfirm } = props
  const copyText = useCopyText()
  const { id, needsReview } = fact
  // The subtitle and the period may be empty; their lines are then left out instead of leaving a
  // gap.
  const subtitle = factSubtitle(config, section, fact)
  const period = factPeriodText(fact)
  // Names the doubtful fields for the warning. When it is empty although the fact needs review,
  // the general sentence about text read from the user's input is shown instead.
  const uncertain = uncertainFieldsText(fact)
  return (
    <AppCard
      padding={{ start: 16, end: 4, y: 6 }}
      fill={needsReview ? 'warning-soft' : undefined}
      edge={needsReview ? 'warning' : undefined}
      disabled={disabled}
      onPress={onEdit}
      data-testid={`item-${id}`}
    >
      <Row gap={4}>
        <Column grow gap={2} padding={{ y: 8 }}>
          <Text type="heading-6">{wrapLtrRuns(factTitle(section, fact))}</Text>
          {subtitle && (
            <Text color="text-secondary" lines={4}>
              {wrapLtrRuns(subtitle)}
            </Text>
          )}
          {period && (
            <Text type="body-3" color="text-muted">
              {wrapLtrRuns(period)}
            </Text>
          )}
        </Column>
        <IconButton
          icon={EditIcon}
          size={19}
          color="readable-accent"
          label={copyText('ویرایش')}
          onPress={disabled ? undefined : onEdit}
        />
        <IconButton
          icon={DeleteIcon}
          size={19}
          color="text-muted"
          label={copyText('حذف')}
          onPress={disabled ? undefined : onRemove}
        />
      </Row>
      {needsReview && (
        <Row wrap gap={8} padding={{ end: 12, bottom: 6 }}>
          <Row gap={6} grow="12rem" style={{ color: 'var(--color-warning)' }}>
            <Icon icon={WarningIcon} size={16} />
            <Text type="body-3" color="inherit">
              {uncertain
                ? copyText('مطمئن نیستیم: {f}؛ بررسی و تأیید کنید.', { f: uncertain })
                : copyText('از متن یا فایل شما خوانده شده؛ بررسی و تأیید کنید.')}
            </Text>
          </Row>
          <AppButton
            variant="ghost"
            fullWidth={false}
            icon={CheckIcon}
            label={copyText('تأیید')}
            onPress={disabled ? undefined : onConfirm}
            data-testid={`confirm-${id}`}
          />
        </Row>
      )}
    </AppCard>
  )
}
