import { DangerIcon, DeleteIcon, EditIcon, SecurityIcon, StarIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CalloutCard } from './CalloutCard.tsx'
import { ProgressBar } from './ProgressBar.tsx'

export const title = 'Callouts, progress and a menu of actions'

const tones = ['accent', 'info', 'success', 'warning', 'danger', 'neutral']

export default function CalloutsDemo() {
  return (
    <Column gap={12}>
      <Row justify="between">
        <Text type="heading-5">برند من</Text>
        <ActionMenuButton
          label="کارهای این برند"
          data-testid="brand-menu"
          actions={[
            { label: 'ویرایش', icon: EditIcon, onPress: () => showToast('ویرایش') },
            { label: 'پیش‌فرض شود', icon: StarIcon },
            { label: 'حذف', icon: DeleteIcon, danger: true, onPress: () => showToast('حذف') },
          ]}
        />
      </Row>
      <AppCard>
        <Column gap={16}>
          <ProgressBar label="پیشرفت" share={0.35} />
          <ProgressBar label="در صف پردازش" />
          <ProgressBar label="پیشرفت" share={0.02} height={8} track="border" />
        </Column>
      </AppCard>
      <CalloutCard
        tone="accent"
        icon={SecurityIcon}
        title="پول شما تا پایان مهلت بررسی امن است"
        message="اگر کد کار نکرد، پیش از پایان مهلت به ما خبر بدهید تا پیگیری کنیم."
        actionLabel="ثبت مشکل"
        onAction={() => {}}
      />
      {tones.map((tone) => (
        <CalloutCard key={tone} tone={tone} message="کد پس از پرداخت در همین صفحه نمایش داده می‌شود." />
      ))}
      {tones.map((tone) => (
        <CalloutCard
          key={tone}
          outlined
          tone={tone}
          icon={DangerIcon}
          title="ثبت سفارش انجام نشد"
          message="موجودی این کشور همین حالا تمام شد. کشور دیگری را انتخاب کنید."
        />
      ))}
    </Column>
  )
}
