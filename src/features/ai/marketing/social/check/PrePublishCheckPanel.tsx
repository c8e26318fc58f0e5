/*
 * Runs the check of a post and shows its outcome: a summary, one status for each dimension and the
 * notices with their actions. A panel state made from `load` holds the check, the last error and
 * the key of the running action. Presses on a card go through that state's `noticeAction`, which
 * is given the notice, the kind of action and the operation from the props. The tool's config
 * decides which dimensions and notices are shown and how they are named.
 */
import { useEffect, useRef } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { CallOffButton } from '#features/ai/hub/result/CallOffButton.tsx'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SocialContentConfig } from '../social-content-config.ts'
import { GuidanceUnavailableCard, guidanceAsOfText } from './GuidanceView.tsx'
import { NoticeFindingCard } from './NoticeFindingCard.tsx'
import type { PrePublishCheck, PrePublishNotice } from './pre-publish-check.ts'
import { type NoticeOutcome, PrePublishCheckPanelState } from './pre-publish-check-panel-state.ts'
import { StatusBadge } from './StatusBadge.tsx'
import { dimensionStatus, shownCheck } from './shown-check.ts'

interface PrePublishCheckPanelProps {
  /** Of the page below, which has the AI mend the post. */
  actions: ToolActions
  /**
   * Fetches the check; the panel state made below owns it and is what a retry goes through.
   */
  load: () => Promise<PrePublishCheck>
  config: SocialContentConfig
  /** Only for those who may have the AI mend it. */
  onFix?: (notice: PrePublishNotice) => Promise<NoticeOutcome>
  /**
   * Has the same shape as `onFix`, so `act` below can take either of them as its operation.
   */
  onDismiss: (notice: PrePublishNotice) => Promise<NoticeOutcome>
}

/** How a post stands before it is published, and what would mend it. */
export function PrePublishCheckPanel({ actions, load, config, onFix, onDismiss }: PrePublishCheckPanelProps) {
  const copyText = useCopyText()
  const [{ check, error, busyKey, isChecking }, panel] = useNotifier(() => new PrePublishCheckPanelState(load))
  // Whoever has just had something mended far below would not see it.
  const failed = useRef<HTMLDivElement>(null)
  // Runs after the error view is in the page, so the ref is set by then. A different error scrolls
  // to it again; a render with the same error doesn't.
  useEffect(() => {
    if (error) reveal(failed.current, 'center')
  }, [error])
  // Used in two places: alone while there is no check yet, and above the earlier check when a
  // later step fails, so that the findings stay readable.
  const failure = error && (
    <div ref={failed}>
      <ErrorStateView compact error={error} alwaysRetry isRetrying={isChecking} onRetry={() => void panel.runCheck()} />
    </div>
  )
  // Past this point a check exists. Without one, the panel shows either the failure or the signs
  // of a first run.
  if (!check) {
    return (
      failure ?? (
        <Column gap={12}>
          <ProgressCard label={copyText('در حال خواندن متن…')} />
          <SkeletonList />
        </Column>
      )
    )
  }

  // `hasGuidance` covers both the card for unavailable guidance and the date line, so a tool
  // without guidance shows neither.
  const { hasGuidance, dimensions, notices } = shownCheck(check, config)
  // Needs a target that the fix can be aimed at. A dismissed notice no longer counts, so
  // dismissing the first one moves the highlight to the next.
  const canBeFixed = ({ fixTarget, dismissed }: PrePublishNotice) => fixTarget !== null && !dismissed
  // Found by order in the list and compared by identity below, so both must come from this same
  // `notices` array. With notices A (no target), B and C (both with one), B gets the primary
  // button.
  const next = notices.find(canBeFixed)
  // An empty disclaimer from the check falls back to the tool's own.
  const disclaimer = check.disclaimer || config.disclaimer
  // 'unknown' has a fixed sentence, whatever the config says. Other statuses take their label from
  // the config, or show the raw key if it has none.
  const labelOf = (status: string) =>
    status === 'unknown' ? copyText('راهنمای انتشار فعلاً قابل بررسی نیست') : (config.statuses.get(status) ?? status)
  // While a check runs again, the earlier one stays on screen, and its summary gives way to a line
  // saying that the new text is being read.
  return (
    <Column gap={12}>
      {failure}
      {hasGuidance && !check.available && <GuidanceUnavailableCard />}
      {check.summary && (
        <Text type="heading-6" lineHeight={1.6} data-testid="check-summary">
          {isChecking ? copyText('در حال خواندن متن تازه…') : wrapLtrRuns(check.summary)}
        </Text>
      )}
      {hasGuidance && check.available && check.lastVerifiedAt && (
        <Text type="body-3" color="text-muted">
          {guidanceAsOfText(check.lastVerifiedAt)}
        </Text>
      )}
      {dimensions.length > 0 && (
        <AppCard padding={16}>
          <Column gap={12}>
            {dimensions.map((dimension) => {
              const status = dimensionStatus(check, dimension)
              return (
                <Row key={dimension} gap={10} data-testid={`dimension-${dimension}`}>
                  <StatusBadge status={status} />
                  <Column grow>
                    <Text type="heading-6">{config.dimensions.get(dimension) ?? dimension}</Text>
                    <Text type="body-3" color="text-muted">
                      {labelOf(status)}
                    </Text>
                  </Column>
                </Row>
              )
            })}
          </Column>
        </AppCard>
      )}
      {notices.length > 0 && (
        <Text as="h3" type="heading-6">
          {copyText('موارد')}
        </Text>
      )}
      {notices.map((notice) => {
        // Returns a handler and doesn't run anything during render. The action's name must fit the
        // operation, because the card looks for 'fix-' or 'dismiss-' in `busyKey`.
        const act = (action: 'fix' | 'dismiss', operation: typeof onDismiss) => () =>
          void panel.noticeAction(notice, action, operation)
        return (
          <NoticeFindingCard
            key={notice.key}
            notice={notice}
            isNext={notice === next}
            busyKey={busyKey}
            wayOut={<CallOffButton actions={actions} />}
            onFix={onFix && canBeFixed(notice) ? act('fix', onFix) : undefined}
            onDismiss={notice.dismissed ? undefined : act('dismiss', onDismiss)}
          />
        )
      })}
      {disclaimer && (
        <Text type="body-3" color="text-muted" data-testid="check-disclaimer">
          {disclaimer}
        </Text>
      )}
    </Column>
  )
}
