import { useCopyText } from '#core/theme/copy-text.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SellerLevelDefinition } from './seller-level.ts'

/** What a level asks for, and what it costs. */
export function LevelCard({ level, isPresent }: { level: SellerLevelDefinition; isPresent: boolean }) {
  const copyText = useCopyText()
  return (
    <AppCard padding={16} {...(isPresent && { edge: 'accent' })}>
      <Row gap={8} padding={{ bottom: 4 }}>
        <Text as="h3" type="heading-5">
          {level.name}
        </Text>
        {isPresent && <TonePill label={copyText('سطح شما')} tone="accent" />}
      </Row>
      <LabelValueRow label={copyText('کارمزد')}>{level.commission}</LabelValueRow>
      <LabelValueRow label={copyText('کمترین فروش موفق')}>{formatGroupedInt(level.minSales)}</LabelValueRow>
      <LabelValueRow label={copyText('کمترین خریدار متفاوت')}>{formatGroupedInt(level.minUniqueBuyers)}</LabelValueRow>
      {level.minSatisfaction && <LabelValueRow label={copyText('کمترین رضایت')}>{level.minSatisfaction}</LabelValueRow>}
      <LabelValueRow label={copyText('کمترین سابقه')}>{`${level.minTenureDays} ${copyText('روز')}`}</LabelValueRow>
    </AppCard>
  )
}
