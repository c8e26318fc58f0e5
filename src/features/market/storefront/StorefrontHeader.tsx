import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { AddIcon, ChatIcon, CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { minutesText } from '../parts/minutes-text.ts'
import { SellerCard } from '../parts/SellerCard.tsx'
import { StatTile, StatTileRow } from '../parts/StatTile.tsx'
import type { SellerSummary } from '../records/seller-summary.ts'

interface StorefrontHeaderProps {
  seller: SellerSummary
  isToggling: boolean
  isAsking: boolean
  onToggleFollow: () => void
  onMessage: () => void
}

/** Whom one buys from here. */
export function StorefrontHeader({ seller, isToggling, isAsking, onToggleFollow, onMessage }: StorefrontHeaderProps) {
  const copyText = useCopyText()
  const { tagline, onVacation, completedSales, satisfactionLabel, avgDeliveryMinutes, following, mine } = seller
  const delivery = avgDeliveryMinutes === null ? '—' : minutesText(copyText, avgDeliveryMinutes)
  return (
    <AppCard padding={16}>
      <Column gap={12}>
        <SellerCard seller={seller} opensStore={false} />
        {tagline && <Text>{tagline}</Text>}
        {onVacation && (
          <CalloutCard
            outlined
            tone="warning"
            message={copyText('این فروشنده فعلاً در مرخصی است و سفارش جدید نمی‌پذیرد.')}
          />
        )}
        <Divider />
        <StatTileRow>
          <StatTile label={copyText('فروش موفق')} value={formatGroupedInt(completedSales)} />
          <StatTile label={copyText('رضایت خریداران')} value={satisfactionLabel?.replace(/ رضایت$/, '') ?? '—'} />
          <StatTile label={copyText('میانگین تحویل')} value={delivery} />
        </StatTileRow>
        <Text type="body-3" color="text-secondary">
          {factsOf(seller, copyText)}
        </Text>
        {!mine && (
          <Row gap={8}>
            <Column grow>
              <AppButton
                data-testid="store-follow"
                variant={following ? 'secondary' : 'primary'}
                icon={following ? CheckIcon : AddIcon}
                label={copyText(following ? 'دنبال می‌کنید' : 'دنبال کردن')}
                loading={isToggling}
                onPress={onToggleFollow}
              />
            </Column>
            <Column grow>
              <AppButton
                data-testid="store-message"
                variant="ghost"
                icon={ChatIcon}
                label={copyText('پیام به فروشنده')}
                loading={isAsking}
                onPress={onMessage}
              />
            </Column>
          </Row>
        )}
      </Column>
    </AppCard>
  )
}

const factsOf = ({ joinedDays, followers, business }: SellerSummary, copyText: CopyText) =>
  [
    joinedDays !== null && `${copyText('عضو بازار از')} ${formatGroupedInt(joinedDays)} ${copyText('روز پیش')}`,
    followers > 0 && `${formatGroupedInt(followers)} ${copyText('دنبال‌کننده')}`,
    business && copyText('فروشندهٔ حقوقی'),
  ]
    .filter(Boolean)
    .join('، ')
