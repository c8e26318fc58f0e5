import { IconButton } from '#ui/buttons/IconButton.tsx'
import {
  DeleteIcon,
  GiftIcon,
  HomeIcon,
  NotificationsIcon,
  SecurityIcon,
  SettingsIcon,
  ShowIcon,
  SignOutIcon,
  WalletIcon,
} from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { IconLine } from '#ui/text/IconLine.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ActionRow } from './ActionRow.tsx'
import { CopyValueCard, ValueButton } from './CopyValueCard.tsx'
import { CountBadge } from './CountBadge.tsx'
import { Expander } from './Expander.tsx'
import { FeatureStrip } from './FeatureStrip.tsx'
import { LabelValueRow } from './LabelValueRow.tsx'
import { MenuRow } from './MenuRow.tsx'
import { MoneyText } from './MoneyText.tsx'
import { MonoCopyText } from './MonoCopyText.tsx'
import { ScreenHeading } from './ScreenHeading.tsx'
import { SectionHeader } from './SectionHeader.tsx'
import { SettingsGroup } from './SettingsGroup.tsx'
import { TitledSection } from './TitledSection.tsx'
import { ToneChip, TonePill } from './ToneChip.tsx'

export const title = 'Rows, chips and values'

const press = () => {}
const price = { amount: '1250000', formatted: '1,250,000', unit: 'تومان' }
const tones = [
  ['success', 'تکمیل شده'],
  ['warning', 'در انتظار'],
  ['danger', 'ناموفق'],
  ['info', 'در حال بررسی'],
  ['accent', 'تازه'],
  ['other', 'بسته'],
] as const

export default function RowsDemo() {
  return (
    <Column gap={16}>
      <ScreenHeading as="h2" icon={WalletIcon} title="کیف پول" text="موجودی و تراکنش‌های شما" />
      <SectionHeader title="محصولات پرفروش" icon={GiftIcon} actionLabel="همه" onAction={press} padding={0} />
      <Row gap={8} wrap>
        {tones.map(([tone, label]) => (
          <ToneChip key={tone} tone={tone} label={label} />
        ))}
        <ToneChip compact tone="success" label="پرداخت شده" />
        {tones.map(([tone, label]) => (
          <TonePill key={tone} tone={tone} label={label} />
        ))}
        <IconLine icon={SecurityIcon}>پرداخت امن</IconLine>
      </Row>
      <Row>
        {[0, 3, 99, 100].map((count) => (
          <CountBadge key={count} count={count}>
            <IconButton icon={NotificationsIcon} label="اعلان‌ها" onPress={press} />
          </CountBadge>
        ))}
      </Row>
      <SettingsGroup caption="تنظیمات">
        <ActionRow title="اعلان‌ها" subtitle="پیام‌های سفارش و پشتیبانی" icon={NotificationsIcon} onPress={press} />
        <ActionRow
          title="نشست‌ها و دستگاه‌ها"
          subtitle={<Facts of={['آخرین ورود: دیروز', '3 دستگاه']} />}
          icon={SecurityIcon}
          onPress={press}
        />
        <ActionRow title="نسخهٔ برنامه" icon={SettingsIcon} trailing={<MonoCopyText text="1.4.0" type="body-3" />} />
      </SettingsGroup>
      <div>
        <MenuRow title="کیف پول" subtitle="موجودی و تراکنش‌ها" icon={WalletIcon} onPress={press} />
        <MenuRow title="خروج از حساب" icon={SignOutIcon} danger onPress={press} />
        <MenuRow title="بدون کنش" subtitle="" icon={DeleteIcon} />
      </div>
      <AppCard>
        <LabelValueRow label="مبلغ سفارش">
          <MoneyText money={price} />
        </LabelValueRow>
        <LabelValueRow label="تخفیف">
          <MoneyText money={null} />
        </LabelValueRow>
        <LabelValueRow label="کد سفارش">
          <MonoCopyText text="VL-204981" copyable />
        </LabelValueRow>
        <div style={{ inlineSize: 70 }}>
          <MoneyText money={price} />
        </div>
      </AppCard>
      <CopyValueCard label="کد هدیه" value="X7KD-94QP-M2LA" prominent sensitive />
      <CopyValueCard label="شمارهٔ کارت" value="6037 9912 3456 7890" />
      <CopyValueCard
        label="رمز عبور"
        value="••••••••••"
        onCopy={() => {}}
        action={<ValueButton icon={ShowIcon} label="نمایش" onPress={() => {}} />}
      />
      <AppCard padding={{ x: 16 }}>
        <Expander title={<Text weight={700}>کد کی به دستم می‌رسد؟</Text>}>
          <Text color="text-secondary" style={{ paddingBlockEnd: 12 }}>
            بلافاصله پس از پرداخت، در صفحهٔ سفارش.
          </Text>
        </Expander>
      </AppCard>
      <TitledSection title="چرا وارنلو" icon={HomeIcon}>
        <FeatureStrip
          items={[
            { icon: WalletIcon, caption: 'ساخت خودکار\nحساب' },
            { icon: SecurityIcon, caption: 'حفظ\nحریم خصوصی' },
            { icon: GiftIcon, caption: 'ورود سریع\nو امن' },
          ]}
        />
      </TitledSection>
    </Column>
  )
}
