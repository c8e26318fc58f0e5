/*
 * Turns the outcome of a claim check into one callout. The status picks the tone, icon and
 * message, while the items, if there are any, fill the body as notes. Labels of variants and parts
 * are looked up in the props, so the panel holds no state of its own.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { InfoIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { ClaimNote } from '../../ClaimNote.tsx'
import type { AdClaimCheck, AdContent } from '../ad-content.ts'
import { type AdCopyConfig, adPartLabel } from '../ad-copy-config.ts'

const removed = {
  tone: 'info',
  icon: InfoIcon,
  message: 'این ادعاها چون پشتوانه نداشتند حذف یا اصلاح شدند.',
}
const looks = new Map([
  [
    'warnings',
    {
      tone: 'warning',
      icon: WarningIcon,
      message: 'این عبارت‌ها پشتوانه ندارند؛ پیش از انتشار بررسی کنید.',
    },
  ],
  ['fixed', removed],
  ['removed', removed],
])
/**
 * Stands in for a status that has no entry in looks; a new status needs an entry there to look
 * different.
 */
const clean = { tone: 'success', icon: SuccessIcon, message: 'ادعای بی‌پشتوانه‌ای پیدا نشد.' }

interface AdClaimsPanelProps {
  check: AdClaimCheck
  config: AdCopyConfig
  variants: AdContent['variants']
}

/** What an ad claims without support, or claimed until it was mended. */
export function AdClaimsPanel({ check, config, variants }: AdClaimsPanelProps) {
  const copyText = useCopyText()
  const { status, items } = check
  // The message is split off because it must pass through copyText, while tone and icon are spread
  // as they are.
  const { message, ...look } = looks.get(status) ?? clean
  const labelOf = (variant: string | null) => variants.find(({ key }) => key === variant)?.label ?? ''
  return (
    <CalloutCard {...look} outlined message={copyText(message)} data-testid={`ad-claims-${status}`}>
      {items.length > 0 && (
        <Column gap={8}>
          {items.map(({ part, text, reasons, variant }, index) => (
            <ClaimNote key={index} text={text} details={[labelOf(variant), adPartLabel(config, part), ...reasons]} />
          ))}
        </Column>
      )}
    </CalloutCard>
  )
}
