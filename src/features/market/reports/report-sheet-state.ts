/*
 * Holds what is entered in a report sheet and sends it. The setters change the state and `submit`
 * reads it; on success a toast is shown and the sheet is closed.
 */
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { type ReportSubject, reportsRepositoryProvider } from './reports-repository.ts'

interface ReportSheetValues {
  /** The key of the chosen one. */
  readonly reason: string | null
  readonly details: string
  readonly sending: boolean
}

export class ReportSheetState extends SendingNotifier<ReportSheetValues> {
  protected override readonly isSheet = true

  constructor(
    container: Container,
    private readonly subject: ReportSubject,
    private readonly closeSheet: () => void,
  ) {
    super(container, { reason: null, details: '', sending: false })
    // Type and slug are both in the key, so a product and a seller with the same slug keep
    // separate drafts. `sending` is left out, since it belongs to a request and not to the input.
    this.keepDraft(`market/reports/${subject.type}/${subject.slug}`, ({ reason, details }) => ({ reason, details }))
  }

  choose(reason: string) {
    this.update({ reason })
  }

  setDetails(details: string) {
    this.update({ details })
  }

  submit() {
    const { reason, details } = this.state
    // Nothing is sent without a choice; the check also narrows `reason` to a string for the call
    // below.
    if (reason === null) return
    const repository = this.container.read(reportsRepositoryProvider)
    return this.send('sending', () => repository.submitReport(this.subject, reason, details.trim()), {
      endsDraft: true,
      onDone: (message) => {
        showSuccessToast(message, copyText('گزارش شما ثبت شد و بررسی می‌شود.'))
        this.closeSheet()
      },
    })
  }
}
