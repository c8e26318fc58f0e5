import { Column } from '#ui/layout/Column.tsx'
import { SignInPromptView } from './SignInPromptView.tsx'

export const title = 'Sign-in prompt'

export default function SignInPromptDemo() {
  return (
    <Column style={{ blockSize: 700, marginInline: -16 }}>
      <SignInPromptView
        title="برای دیدن سفارش‌ها وارد شوید"
        message="سفارش‌ها، کدها و پیام‌های شما پس از ورود همین‌جا نمایش داده می‌شوند."
        redirect="/orders"
      />
    </Column>
  )
}
