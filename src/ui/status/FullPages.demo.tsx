import { DownloadIcon } from '../icons.tsx'
import { Column } from '../layout/Column.tsx'
import { CenteredNoticePage } from './CenteredNoticePage.tsx'
import { SignInPromptView } from './SignInPromptView.tsx'

export const title = 'Views that fill a page'

export default function FullPagesDemo() {
  return (
    <>
      <Column style={{ blockSize: 700, marginInline: -16 }}>
        <SignInPromptView
          title="برای دیدن سفارش‌ها وارد شوید"
          message="سفارش‌ها، کدها و پیام‌های شما پس از ورود همین‌جا نمایش داده می‌شوند."
          redirect="/orders"
        />
      </Column>
      <Column style={{ blockSize: 640 }}>
        <CenteredNoticePage
          icon={DownloadIcon}
          title="نسخهٔ تازه آماده است"
          message="برای ادامه، برنامه را به‌روزرسانی کنید."
          actionLabel="به‌روزرسانی"
          onAction={() => {}}
        />
      </Column>
    </>
  )
}
