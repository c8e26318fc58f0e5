/*
 * Warns that some phrases were left out of the resume and says why for each. Every note pairs the
 * removed text with reason codes, which become sentences through `reasonTexts`. Closing is left to
 * the caller, which owns the list.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SecurityIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { GuardNote } from '../../resume.ts'

/**
 * Keyed by reason code. An unknown code is shown as it stands, so a new one still appears, though
 * untranslated. Several reasons for one phrase are joined by a Persian comma.
 */
const reasonTexts = new Map([
  ['number', 'عددی که در اطلاعات شما نبود'],
  ['number_word', 'مقداری که در اطلاعات شما نبود'],
  ['technology', 'فناوری‌ای که در اطلاعات شما نبود'],
  ['claim', 'ادعایی که اطلاعات شما پشتیبانی نمی‌کند'],
  ['skill', 'مهارتی که در پروفایل نیست'],
])

/**
 * Keeps the card short: of six notes, the first four are listed.
 */
const mostShown = 4

/** What the writer has left out, since nothing that the user has told backs it. */
export function RemovedClaims({ claims, onClose }: { claims: readonly GuardNote[]; onClose: () => void }) {
  const copyText = useCopyText()
  return (
    <CalloutCard
      tone="warning"
      icon={SecurityIcon}
      message={copyText('این عبارت‌ها حذف شدند چون در اطلاعات شما نبودند')}
      onClose={onClose}
      data-testid="career-guard"
    >
      <Column as="ul" gap={6} style={{ margin: 0, padding: 0, paddingBlockEnd: 10, listStyle: 'none' }}>
        {claims.slice(0, mostShown).map(({ text, reasons }, index) => (
          <Text key={index} as="li" type="body-3" color="text-secondary">
            <strong>«{wrapLtrRuns(text)}»</strong>{' '}
            {reasons.map((reason) => copyText(reasonTexts.get(reason) ?? reason)).join('، ')}
          </Text>
        ))}
      </Column>
      <Text type="body-3" color="text-muted">
        {copyText('اگر درست است، آن را در پروفایل شغلی بنویسید تا در رزومه بیاید.')}
      </Text>
    </CalloutCard>
  )
}
