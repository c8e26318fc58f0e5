/*
 * Shows the outcome of a check in three groups: the checks with their status, the suggestions, and
 * the sentences that may not stem from the request. The result comes in as a prop, while labels
 * and permitted actions come from the observed config. A suggestion gets a button only if
 * `fixLabel` finds a label for it; pressing that starts a rewrite through the screen state.
 */
import { MessageCircleWarning, TextSearch } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import {
  AiIcon,
  alongText,
  CloseIcon,
  DangerIcon,
  Icon,
  type IconDrawing,
  MinusIcon,
  SuccessIcon,
  WarningIcon,
} from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CommunicationCheckResult } from '../communication.ts'
import { actionLabel, type CommunicationConfig, checkStatusLabel, partLabel } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'

/**
 * Keyed by the status as the check reports it. A status that is not listed is drawn with
 * `neutral`, so an unknown one still gets a line.
 */
const looks = new Map<string, { icon: IconDrawing; tone: string }>([
  ['good', { icon: SuccessIcon, tone: 'success' }],
  ['attention', { icon: WarningIcon, tone: 'warning' }],
  ['issue', { icon: DangerIcon, tone: 'danger' }],
])
const neutral = { icon: MinusIcon, tone: 'muted' }
/**
 * Made once here, so that every render passes the same drawing.
 */
const DoubtIcon = alongText(MessageCircleWarning)

interface CommunicationCheckPanelProps {
  state: CommunicationWriterScreenState
  check: CommunicationCheckResult
  /**
   * Locks only the buttons that start a rewrite; the panel can still be closed meanwhile.
   */
  isLocked: boolean
}

/** What a check of the text has found, with what would mend it. */
export function CommunicationCheckPanel({ state, check, isLocked }: CommunicationCheckPanelProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { checks, suggestions, unverified } = check
  // 'subject' names a part of the text, any other target is taken as the key of a rewriting style.
  // `fixLabel` below tells them apart by the same word, so a change to one must be made in the
  // other.
  const fix = (target: string) => (target === 'subject' ? state.rewritePart(target) : state.rewriteWithStyle(target))
  // Takes the untranslated text and translates it itself; callers must not pass it through
  // `copyText` first.
  const heading = (text: string) => (
    <Text as="h4" type="heading-6">
      {copyText(text)}
    </Text>
  )
  return (
    <AppCard padding={{ start: 16, end: 6, top: 4, bottom: 16 }} data-testid="communication-check">
      <Row gap={8}>
        <Icon icon={TextSearch} size={18} color="readable-accent" />
        <Text as="h3" type="heading-6" style={{ flex: 1 }}>
          {actionLabel(config, 'check', 'بررسی متن')}
        </Text>
        <IconButton
          icon={CloseIcon}
          size={18}
          color="text-secondary"
          label={copyText('بستن')}
          onPress={() => state.closeCheck()}
          data-testid="check-close"
        />
      </Row>
      <Column gap={12} style={{ paddingInlineEnd: 10 }}>
        {checks.map(({ key, title, status, note }) => {
          // The tone colours both the line and its status label, so the two cannot differ.
          const { icon, tone } = looks.get(status) ?? neutral
          return (
            <ToneLine key={key} icon={icon} tone={tone} data-testid={`check-${key}`}>
              <Row wrap gap={8}>
                <Text color="text">{title || key}</Text>
                <Text type="label-3" color="inherit" style={{ color: toneColors(tone).foreground }}>
                  {checkStatusLabel(config, status)}
                </Text>
              </Row>
              {note.trim() !== '' && <Text type="body-3">{wrapLtrRuns(note)}</Text>}
            </ToneLine>
          )
        })}
        {suggestions.length > 0 && heading('پیشنهادها')}
        {suggestions.map(({ part, message, fix: target }, index) => {
          // Without a label the suggestion remains as plain advice with no button.
          const label = fixLabel(config, target)
          // Keyed by position, since several suggestions may concern the same part.
          return (
            <Column key={index} gap={8} align="start" data-testid={`notice-${index}`}>
              <Text type="body-3">{wrapLtrRuns(`${partLabel(config, part)}: ${message}`)}</Text>
              {label && (
                <ActionChip
                  icon={AiIcon}
                  label={label}
                  disabled={isLocked}
                  onPress={() => void fix(target)}
                  data-testid={`notice-fix-${index}`}
                />
              )}
            </Column>
          )
        })}
        {unverified.length > 0 && heading('جمله‌هایی که شاید در درخواست شما نبوده‌اند')}
        {unverified.map((sentence) => (
          <ToneLine key={sentence} icon={DoubtIcon} tone="warning">
            {sentence}
          </ToneLine>
        ))}
      </Column>
    </AppCard>
  )
}

/**
 * Finds the button's label, or undefined where the tool cannot carry out the fix. For a target
 * 'shorter' it gives the label of the entry with that key in `config.rewrites`, but only if the
 * 'rewrite' action is offered; an unknown key gives undefined as well. The subject is asked about
 * first because it has an action of its own.
 */
function fixLabel(config: CommunicationConfig, target: string): string | undefined {
  if (target === 'subject' && hasAction(config, 'subject')) return actionLabel(config, 'subject', 'موضوع تازه')
  return hasAction(config, 'rewrite') ? config.rewrites.find(({ key }) => key === target)?.label : undefined
}
