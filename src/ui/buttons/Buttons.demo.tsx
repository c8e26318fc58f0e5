import { BackIcon, CloseIcon, GiftIcon, LockIcon, MoreIcon, RetryIcon, SearchIcon, SignInIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppButton } from './AppButton.tsx'
import { IconButton } from './IconButton.tsx'
import { PrimaryButton } from './PrimaryButton.tsx'
import { Spinner } from './Spinner.tsx'

export const title = 'Buttons'

const press = () => {}

export default function ButtonsDemo() {
  return (
    <Column gap={16}>
      <PrimaryButton label="ورود یا ثبت‌نام" icon={SignInIcon} onPress={press} />
      <PrimaryButton label="ادامه" trailingArrow onPress={press} />
      <PrimaryButton label="در حال ارسال" loading onPress={press} />
      <PrimaryButton label="غیرفعال" />
      <PrimaryButton label="یک برچسب بسیار بلند که در هیچ گوشی کوچکی روی یک خط جا نمی‌شود" onPress={press} />
      <AppButton label="ثبت سفارش و پرداخت" icon={LockIcon} onPress={press} haptic />
      <AppButton label="تلاش دوباره" variant="secondary" icon={RetryIcon} onPress={press} />
      <AppButton label="در حال بارگذاری" variant="secondary" loading onPress={press} />
      <AppButton label="غیرفعال" variant="secondary" />
      <AppButton label="حذف حساب" variant="danger" onPress={press} />
      <AppButton label="حذف حساب" variant="danger" loading onPress={press} />
      <AppButton label="غیرفعال" variant="danger" />
      <Row gap={8} wrap>
        <AppButton label="انصراف" variant="ghost" fullWidth={false} onPress={press} />
        <AppButton label="تأیید" fullWidth={false} onPress={press} />
        <AppButton label="هدیه" variant="secondary" icon={GiftIcon} fullWidth={false} onPress={press} />
      </Row>
      <Row gap={8} wrap>
        <div style={{ inlineSize: 120 }}>
          <AppButton label="بازگشت به فروشگاه" variant="secondary" onPress={press} />
        </div>
        <IconButton icon={BackIcon} label="بازگشت" onPress={press} />
        <IconButton icon={SearchIcon} label="جست‌وجو" filled onPress={press} />
        <IconButton icon={CloseIcon} label="بستن" size={20} filled onPress={press} />
        <IconButton icon={MoreIcon} label="بیشتر" />
        <Spinner />
      </Row>
    </Column>
  )
}
