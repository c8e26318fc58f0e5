/*
 * Holds the form for one company paper: its kind and its file. It starts at the first kind that
 * has not been sent, takes a file from the picker, and posts both as form data through takeStep. A
 * successful upload closes the sheet, so another paper means opening it again.
 */
import type { Container } from '#core/state/container.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.ts'
import type { AttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import type { SellerOnboarding } from './seller-onboarding.ts'
import { takeStep } from './take-step.ts'

export const documentRules: AttachmentRules = {
  maxFiles: 1,
  maxKilobytes: 10240,
  formats: ['jpg', 'jpeg', 'png', 'webp', 'pdf'],
}

interface CompanyDocumentFields {
  readonly kind: string | undefined
  readonly file: File | undefined
}

/** Sends a company's papers one at a time. */
export class CompanyDocumentsFormState extends SellerFormState<CompanyDocumentFields> {
  constructor(
    container: Container,
    onboarding: SellerOnboarding,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { kind: firstMissingKind(onboarding), file: undefined })
    // Without a file the draft is empty, so the preset kind alone isn't kept as something the user
    // entered.
    this.keepDraft('seller/documents', ({ fields: { kind, file } }) => ({ fields: file ? { kind, file } : {} }))
  }

  async pickFile() {
    const [file] = await AttachmentPicker.pick(documentRules)
    // The picker can stay open for long, and the form may be closed meanwhile, so isOpen is asked
    // again before the state is touched.
    if (!file || !this.isOpen) return
    this.update({ banner: null })
    this.change({ file })
  }

  upload() {
    const { kind, file } = this.state.fields
    if (!kind || !file) return
    return this.save(
      async () => {
        const form = new FormData()
        form.append('kind', kind)
        await appendFilesField(form, 'file', [file])
        return takeStep(this.container, '/documents', form)
      },
      ({ message }) => this.closeSheet(message ?? ''),
    )
  }

  protected override bannerFor(errors: FieldErrors, message: string) {
    return errors.get('file') ?? errors.get('kind') ?? message
  }
}

function firstMissingKind({ documentKinds, documents }: SellerOnboarding): string | undefined {
  const missing = documentKinds.find(({ key }) => documents.every(({ kind }) => kind !== key))
  // With kinds a and b and a document of kind a, b is chosen. When all have been sent the first
  // kind is used again, and without any kinds the result is undefined, which makes upload return
  // early.
  return (missing ?? documentKinds[0])?.key
}
