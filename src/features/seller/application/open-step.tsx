/*
 * Opens the form of a step in a sheet and ends it the same way for each step. The sheets table
 * ties a key to a title, a default notice and a form component; openStep gives that form a close
 * function which shows the toast and then closes the sheet. The forms themselves only pass on the
 * server's message.
 */
import type { ComponentType } from 'react'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { CompanyDocumentsForm } from './CompanyDocumentsForm.tsx'
import { PayoutAccountForm } from './PayoutAccountForm.tsx'
import { SellerTermsPanel } from './SellerTermsPanel.tsx'
import { StoreProfileForm } from './StoreProfileForm.tsx'
import type { StepFormProps } from './take-step.ts'

interface StepSheet {
  readonly title: string
  /** What the notice says when the server says nothing. */
  readonly done: string
  readonly Form: ComponentType<StepFormProps>
}

/**
 * satisfies checks the entries but keeps their literal keys, so StepKey is the union of these
 * names. An annotation of Record<string, StepSheet> would widen it to string and let unknown steps
 * through.
 */
const sheets = {
  terms: { title: 'قوانین فروشندگان', done: 'قوانین پذیرفته شد.', Form: SellerTermsPanel },
  profile: { title: 'اطلاعات فروشگاه', done: 'اطلاعات فروشگاه ذخیره شد.', Form: StoreProfileForm },
  payout: { title: 'حساب بانکی (شبا)', done: 'حساب بانکی ذخیره شد.', Form: PayoutAccountForm },
  documents: { title: 'مدارک شرکت', done: 'مدرک بارگذاری شد.', Form: CompanyDocumentsForm },
} satisfies Record<string, StepSheet>

export type StepKey = keyof typeof sheets

/** Opens the sheet of a step that has a form. */
export function openStep(container: Container, step: StepKey, props: Omit<StepFormProps, 'close'>) {
  const { title, done, Form } = sheets[step]
  return showUserSheet(container, {
    title: copyText(title),
    build: (close) => {
      const finish = (message: string) => {
        showSuccessToast(message, copyText(done))
        close()
      }
      return <Form {...props} close={finish} />
    },
  })
}
