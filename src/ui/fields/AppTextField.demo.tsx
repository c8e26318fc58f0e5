import { Phone, Search, X } from 'lucide-react'
import { useState } from 'react'
import { AppTextField, type AppTextFieldProps } from './AppTextField.tsx'
import { amountInputFormatter, ibanInputFormatter } from './input-formatters.ts'
import { OtpCodeInput } from './OtpCodeInput.tsx'

export const title = 'Text fields'

function Field({ initial = '', ...props }: Omit<AppTextFieldProps, 'value' | 'onChange'> & { initial?: string }) {
  const [text, setText] = useState(initial)
  return <AppTextField {...props} value={text} onChange={setText} />
}

function Code({ initial = '', hasError }: { initial?: string; hasError?: boolean }) {
  const [code, setCode] = useState(initial)
  return <OtpCodeInput length={5} value={code} onChange={setCode} onCompleted={() => {}} hasError={hasError} />
}

export default function TextFieldDemo() {
  return (
    <div style={{ display: 'grid', gap: 20 }}>
      <Field label="نام" />
      <Field label="نام" initial="سارا محمدی" showsCounter maxLength={60} />
      <Field
        label="شمارهٔ موبایل"
        hint="09121234567"
        initial="0912123"
        dir="ltr"
        start={<Phone size={20} />}
        error="شمارهٔ موبایل را درست وارد کنید (مثلاً 09121234567)."
      />
      <Field hint="جست‌وجو در ابزارها..." start={<Search size={20} />} end={<X size={20} />} />
      <Field
        label="مبلغ (تومان)"
        initial="1,250,000"
        dir="ltr"
        inputMode="numeric"
        formatters={[amountInputFormatter]}
        note="حداقل 50,000 و حداکثر 20,000,000 تومان"
      />
      <Field
        label="شمارهٔ شبا"
        hint="00 0000 0000 0000 0000 0000 00"
        dir="ltr"
        formatters={[ibanInputFormatter]}
        start="IR"
      />
      <Field label="شرح مشکل" maxLines={5} minLines={3} initial="کد را وارد کردم ولی فعال نشد." />
      <Field label="غیرفعال" initial="تغییر نمی‌کند" disabled />
      <Field bare hint="پیام خود را بنویسید…" maxLines={5} />
      <Code initial="12" />
      <Code initial="12345" hasError />
    </div>
  )
}
