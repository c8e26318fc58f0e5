/*
 * Turns a plan into rows of label and value on a card. specsOf builds the full list in display
 * order with null for each unknown value, and PlanSpecs drops the nulls before drawing.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { locationText } from '../server-location.ts'
import { formatDiskSize, formatRamSize, formatTraffic } from '../server-sizes.ts'
import type { VpsPlan } from '../vps-plan.ts'

/** A plan's data sheet. */
export function PlanSpecs({ plan }: { plan: VpsPlan }) {
  // The hook is called here and its result handed on, so specsOf stays a plain function. Labels
  // also serve as React keys, so they have to differ from one another.
  const specs = specsOf(plan, useCopyText()).filter(([, value]) => value !== null)
  return (
    <AppCard>
      {specs.map(([label, value]) => (
        <LabelValueRow key={label} label={label}>
          <Text weight={600}>{wrapLtrRuns(value)}</Text>
        </LabelValueRow>
      ))}
    </AppCard>
  )
}

/**
 * A count of 0 is written out, except for ipv6Count, where 0 is turned into null and the row
 * disappears. The service period joins its label and the days with a dot; an empty label is
 * filtered out first, so 30 days then stand alone without a leading dot. If the days are null the
 * row goes, even if there is a label.
 */
function specsOf(plan: VpsPlan, copyText: CopyText): [label: string, value: string | null][] {
  const { cpuCores, ramMb, diskGb, diskType, bandwidthGb, portSpeedMbps, billingPeriodDays: days, periodLabel } = plan
  /** What is not known is left out. */
  const write = (count: number | null, format: (count: number) => string) => (count === null ? null : format(count))
  return [
    [copyText('پردازنده'), write(cpuCores, (count) => count + copyText(' هسته'))],
    [copyText('حافظهٔ رم'), write(ramMb, formatRamSize)],
    [copyText('فضای دیسک'), write(diskGb, (size) => formatDiskSize(size, diskType))],
    [copyText('ترافیک'), write(bandwidthGb, formatTraffic)],
    [copyText('سرعت پورت'), write(portSpeedMbps, (speed) => `${formatGroupedInt(speed)} Mbps`)],
    [copyText('آی‌پی نسخهٔ 4'), write(plan.ipv4Count, String)],
    [copyText('آی‌پی نسخهٔ 6'), write(plan.ipv6Count || null, String)],
    [copyText('موقعیت'), locationText(plan)],
    [
      copyText('دورهٔ سرویس'),
      write(days, (count) => [periodLabel, count + copyText(' روز')].filter(Boolean).join(' · ')),
    ],
  ]
}
