/*
 * Lays out the form and result parts of the AI tools on one page, each in the states worth
 * comparing. Sample options and versions are built once at module level through the same fromJson
 * methods that parse JSON, while the text and the two selections live in state so that the inputs
 * respond. A button at the end opens the version history in a bottom sheet.
 */
import { Lightbulb } from 'lucide-react'
import { useState } from 'react'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { InfoIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { CreditEstimateChip } from './input/CreditEstimateChip.tsx'
import { OptionChipGroup } from './input/OptionChipGroup.tsx'
import { TextInputCard } from './input/TextInputCard.tsx'
import { IconTitleRow } from './result/IconTitleRow.tsx'
import { ProgressCard } from './result/ProgressCard.tsx'
import { RunFeedbackPrompt } from './result/RunFeedbackPrompt.tsx'
import { ToneLine } from './result/ToneLine.tsx'
import { VerificationBadge } from './result/VerificationBadge.tsx'
import { SavedVersion } from './runs/saved-version.ts'
import { VersionHistorySheet } from './texts/VersionHistorySheet.tsx'
import { ToolOption } from './tools/tool-option.ts'

export const title = 'AI tools: forms and results'

/**
 * The description stays undefined when omitted, which lets one group mix options with and without
 * it.
 */
const option = (key: string, label: string, description?: string) => ToolOption.fromJson({ key, label, description })
const tones = [option('formal', 'رسمی'), option('friendly', 'خودمانی'), option('simple', 'ساده')]
const kinds = [
  option('blog', 'مقالهٔ وبلاگ', 'برای خوانندگان سایت شما، با تیترهای کوتاه.'),
  option('press', 'گزارش خبری'),
  option('essay', 'یادداشت تحلیلی برای مدیران'),
]
/**
 * Newest first, with fields left out on purpose: version 2 has neither label nor summary, and
 * version 1 has no date. A day is 86,400,000 ms, so version 2 is dated three days back.
 */
const versions = [
  { version: 3, label: 'لحن رسمی‌تر', summary: '2 بخش تغییر کرد', created_at: new Date().toISOString() },
  { version: 2, created_at: new Date(Date.now() - 3 * 86_400_000).toISOString() },
  { version: 1, summary: 'نخستین متن' },
].map(SavedVersion.fromJson)

export default function ToolPartsDemo() {
  // Undefined means that no tone is chosen, the state for which the group gets a noneLabel.
  const [tone, setTone] = useState<string>()
  // This group has no noneLabel, so it starts on a key that exists in `kinds`.
  const [kind, setKind] = useState('blog')
  // Starts below the limit of 60 characters, leaving room to type up to it.
  const [text, setText] = useState('درخواست مرخصی سه‌روزه برای هفتهٔ آینده')
  // The sheet is typed by the version number it closes with; the button below ignores that result.
  const openVersions = () =>
    showAppBottomSheet<number>({
      title: 'نسخه‌ها',
      // Handing `close` over as onRestore makes restoring a version close the sheet with its
      // number. The current version, 3, is the first of the samples.
      build: (close) => <VersionHistorySheet versions={versions} current={3} onRestore={close} />,
    })
  // The estimates cover a range (12.2 to 20), a free run and a single figure with a duration of
  // 75,000 ms, that is 75 seconds. The progress cards go from no progress data, through an
  // estimate of 90 seconds without a percentage, to 40 percent with 35 seconds left. The warning
  // has a Latin file name within Persian text, and the feedback prompt borrows the tones as its
  // reasons.
  return (
    <Column gap={16}>
      <TextInputCard value={text} onChange={setText} hint="چه چیزی می‌خواهید بگویید؟" minLines={3} maxChars={60} />
      <OptionChipGroup name="tone" options={tones} selected={tone} onChange={setTone} noneLabel="خودکار" />
      <OptionChipGroup name="kind" options={kinds} selected={kind} onChange={setKind} />
      <CreditEstimateChip estimate={{ free: false, estimatedCredits: '12.2', maximumCredits: '20' }} />
      <CreditEstimateChip estimate={{ free: true, estimatedCredits: null, maximumCredits: null }} />
      <CreditEstimateChip estimate={{ free: false, estimatedCredits: '3', maximumCredits: null }} durationMs={75_000} />
      <ProgressCard label="در حال نوشتن متن…" />
      <ProgressCard label="در صف" progress={{ percent: null, etaSeconds: null, estimateSeconds: 90 }} />
      <ProgressCard label="در حال جمع‌آوری منابع" progress={{ percent: 40, etaSeconds: 35, estimateSeconds: 90 }} />
      <IconTitleRow title="راه‌حل" icon={Lightbulb} />
      <ToneLine icon={SuccessIcon} tone="success">
        جواب با دو روش بررسی شد.
      </ToneLine>
      <ToneLine icon={WarningIcon} tone="warning">
        بخشی از عکس IMG_2041.jpg دیده نمی‌شود؛ اگر جواب با کتاب نمی‌خواند، عکس واضح‌تری بگیرید.
      </ToneLine>
      <ToneLine icon={InfoIcon} tone="muted">
        بر پایهٔ نتیجهٔ قبلی شما
      </ToneLine>
      <VerificationBadge status="verified" label="جواب بررسی شد" />
      <VerificationBadge status="corrected" label="یک اشتباه اصلاح شد" />
      <VerificationBadge status="unverified" label="جواب بررسی نشد" />
      <VerificationBadge status="skipped" label="این سؤال بررسی لازم ندارد" />
      <RunFeedbackPrompt runId="demo" reasons={tones} question="این متن مفید بود؟" />
      <AppButton variant="secondary" label="نسخه‌ها" onPress={() => void openVersions()} />
    </Column>
  )
}
