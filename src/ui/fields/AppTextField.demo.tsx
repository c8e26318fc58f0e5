import { useRef, useState } from 'react'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CloseIcon, PasteIcon, PhoneIcon, SearchIcon } from '#ui/icons.tsx'
import { AppTextField, type AppTextFieldProps } from './AppTextField.tsx'
import { amountInputFormatter, codeInputFormatter } from './input-formatters.ts'
import { OtpCodeInput } from './OtpCodeInput.tsx'
import { PayoutNumberField } from './PayoutNumberField.tsx'
import { pasteIntoField } from './paste-into-field.ts'
import type { TextInput } from './use-formatted-input.ts'

export const title = 'Text fields'

function Field({ initial = '', ...props }: Omit<AppTextFieldProps, 'value' | 'onChange'> & { initial?: string }) {
  const [text, setText] = useState(initial)
  return <AppTextField {...props} value={text} onChange={setText} />
}

function Code({ initial = '', hasError }: { initial?: string; hasError?: boolean }) {
  const [code, setCode] = useState(initial)
  return <OtpCodeInput length={5} value={code} onChange={setCode} onCompleted={() => {}} hasError={hasError} />
}

const banks = new Map([['296', 'نمونه']])

function Payout() {
  const [iban, setIban] = useState('06 2960 0000')
  return <PayoutNumberField kind="iban" banks={banks} value={iban} onChange={setIban} />
}

function KeyField() {
  const [key, setKey] = useState('')
  const field = useRef<TextInput>(null)
  return (
    <AppTextField
      ref={field}
      label="کلید حساب"
      dir="ltr"
      value={key}
      onChange={setKey}
      formatters={[codeInputFormatter]}
      end={<IconButton icon={PasteIcon} size={20} label="چسباندن" onPress={() => pasteIntoField(field.current)} />}
    />
  )
}

function MessageField() {
  const [sent, setSent] = useState('هنوز چیزی فرستاده نشده.')
  const [text, setText] = useState('')
  const send = () => {
    setSent(text)
    setText('')
  }
  return (
    <AppTextField
      label="پیام"
      hint="پیام خود را بنویسید…"
      value={text}
      onChange={setText}
      onSubmit={send}
      maxLines={5}
      maxLength={60}
      showsCounter
      keepsDigits
      enterKeyHint="send"
      note={sent}
    />
  )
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
        start={<PhoneIcon size={20} />}
        error="شمارهٔ موبایل را درست وارد کنید (مثلاً 09121234567)."
      />
      <Field
        hint="جست‌وجو در ابزارها..."
        start={<SearchIcon size={20} />}
        end={<IconButton icon={CloseIcon} size={20} label="پاک کردن" onPress={() => {}} />}
      />
      <Field
        label="مبلغ (تومان)"
        initial="1,250,000"
        dir="ltr"
        inputMode="numeric"
        formatters={[amountInputFormatter]}
        note="حداقل 50,000 و حداکثر 20,000,000 تومان"
      />
      <Payout />
      <KeyField />
      <Field label="شرح مشکل" maxLines={5} minLines={3} initial="کد را وارد کردم ولی فعال نشد." />
      <Field label="غیرفعال" initial="تغییر نمی‌کند" disabled />
      <MessageField />
      <Code initial="12" />
      <Code initial="12345" hasError />
    </div>
  )
}
