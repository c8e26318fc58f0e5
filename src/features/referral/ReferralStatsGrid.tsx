import { BadgeCheck, CalendarDays } from 'lucide-react'
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { ClockIcon, Icon, type IconDrawing, UsersIcon, WalletIcon } from '#ui/icons.tsx'
import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './referral.module.css'
import type { ReferralStats } from './referral-summary.ts'

const columns = columnsFrom([[560, 3]], 2)

/** What the invitations have brought so far. */
export function ReferralStatsGrid({ stats }: { stats: ReferralStats }) {
  const copyText = useCopyText()
  const count = (value: number) => (
    <FitText type="heading-4" weight={800}>
      {formatGroupedInt(value)}
    </FitText>
  )
  return (
    <EqualColumns columns={columns} gap={8}>
      <ReferralStatTile icon={UsersIcon} label={copyText('دعوت‌شده‌ها')}>
        {count(stats.invited)}
      </ReferralStatTile>
      <ReferralStatTile icon={BadgeCheck} label={copyText('کاربران فعال')} note={copyText('حداقل یک خرید موفق')}>
        {count(stats.converted)}
      </ReferralStatTile>
      <ReferralStatTile icon={WalletIcon} label={copyText('درآمد کل')} highlighted>
        <MoneyText money={stats.earned} type="heading-4" weight={800} color="readable-accent" />
      </ReferralStatTile>
      <ReferralStatTile
        icon={ClockIcon}
        label={copyText('در انتظار')}
        note={copyText('پس از نهایی‌شدن سفارش واریز می‌شود')}
      >
        <MoneyText money={stats.pending} type="heading-4" weight={800} />
      </ReferralStatTile>
      <div className={styles.last}>
        <ReferralStatTile icon={CalendarDays} label={copyText('درآمد این ماه')}>
          <MoneyText money={stats.thisMonth} type="heading-4" weight={800} />
        </ReferralStatTile>
      </div>
    </EqualColumns>
  )
}

interface ReferralStatTileProps {
  icon: IconDrawing
  label: string
  /** The value. */
  children: ReactNode
  note?: string
  highlighted?: boolean
}

function ReferralStatTile({ icon, label, children, note, highlighted = false }: ReferralStatTileProps) {
  return (
    <GlowCard padding={12} glow={highlighted ? 0.4 : 0}>
      <Row gap={4} padding={{ bottom: 8 }}>
        <Icon icon={icon} size={18} color={highlighted ? 'readable-accent' : 'text-muted'} />
        <Text type="label-2" color="text-secondary" lines={1}>
          {label}
        </Text>
      </Row>
      {children}
      {note && (
        <Text type="body-3" color="text-muted" lineHeight={1.5}>
          {note}
        </Text>
      )}
    </GlowCard>
  )
}
