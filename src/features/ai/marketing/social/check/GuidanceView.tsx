/*
 * Lays out the publishing guidance: the date it was verified, the policies, the good practices and
 * a disclaimer. Each of these is left out when it is empty, and the whole gives way to one card
 * when the guidance is unavailable. The date text and that card are exported because the check
 * panel shows them too.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { InstagramGuidance, PlatformPolicy } from './instagram-guidance.ts'
import { SourceLine } from './SourceLine.tsx'
import { StatusBadge } from './StatusBadge.tsx'

/**
 * Uses the plain `copyText`, not the hook, so it can be called outside a component's render.
 */
export const guidanceAsOfText = (date: string): string =>
  copyText('راهنما براساس منابع بررسی‌شده تا تاریخ {d}', { d: formatJalaliLongDate(date) })

/** The platform's rules and what works well there. */
export function GuidanceView({ guidance }: { guidance: InstagramGuidance }) {
  const { available, lastVerifiedAt, policies, bestPractices, disclaimer } = guidance
  // This comes before all else: rules that arrive with unavailable guidance are not shown.
  if (!available) return <GuidanceUnavailableCard />
  return (
    <Column gap={12}>
      {lastVerifiedAt && (
        <Text type="body-3" color="text-muted" data-testid="guidance-as-of">
          {guidanceAsOfText(lastVerifiedAt)}
        </Text>
      )}
      <Rules title="سیاست‌ها و هشدارها" rules={policies} />
      <Rules title="روش‌های خوب" rules={bestPractices} />
      {disclaimer && (
        <Text type="body-3" color="text-muted">
          {disclaimer}
        </Text>
      )}
    </Column>
  )
}

/**
 * Borrows the badge's look for "unknown", so missing guidance reads as neutral and not as a failed
 * check.
 */
export function GuidanceUnavailableCard() {
  const copyText = useCopyText()
  return (
    <AppCard padding={12} data-testid="guidance-unavailable">
      <Row gap={8}>
        <StatusBadge status="unknown" />
        <Text style={{ flex: 1 }}>{copyText('راهنمای انتشار فعلاً قابل بررسی نیست')}</Text>
      </Row>
    </AppCard>
  )
}

/**
 * The title comes in as untranslated source text and goes through `copyText` here; callers
 * shouldn't translate it first.
 */
function Rules({ title, rules }: { title: string; rules: readonly PlatformPolicy[] }) {
  const copyText = useCopyText()
  // Without this an empty group would leave a lone heading.
  if (rules.length === 0) return null
  return (
    <>
      <Text as="h4" type="heading-6">
        {copyText(title)}
      </Text>
      {rules.map((rule) => (
        <GuidanceRuleCard key={rule.key} rule={rule} />
      ))}
    </>
  )
}

/**
 * The rule is spread into `SourceLine` below, which picks out its source, version and verification
 * date. Renaming one of those fields in the policy type breaks that line.
 */
function GuidanceRuleCard({ rule }: { rule: PlatformPolicy }) {
  // `ruleType` decides the colour and `ruleTypeLabel` the words: 'best_practice' gives the success
  // tone, every other type the info tone. Without a label there is no pill, whatever the type.
  const { title, message, ruleType, ruleTypeLabel, categoryLabel } = rule
  return (
    <AppCard padding={16}>
      <Column gap={8}>
        <Text type="heading-6" lineHeight={1.6}>
          {wrapLtrRuns(title)}
        </Text>
        {message && (
          <Text color="text-secondary" lineHeight={1.8}>
            {wrapLtrRuns(message)}
          </Text>
        )}
        <Row wrap gap={6}>
          {ruleTypeLabel && <TonePill label={ruleTypeLabel} tone={ruleType === 'best_practice' ? 'success' : 'info'} />}
          {categoryLabel && <TonePill label={categoryLabel} tone="neutral" />}
        </Row>
        <SourceLine {...rule} />
      </Column>
    </AppCard>
  )
}
