/*
 * Opens a sheet in which the user picks a reason, may add details and sends a report. The reasons
 * come from a shared provider, while the choice, the text and the sending flag live in a
 * `ReportSheetState` made for this sheet. The inputs call that state, its new values come back
 * through `useNotifier`, and after a successful send the state closes the sheet.
 */
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Radio } from '#ui/fields/Radio.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ReportSheetState } from './report-sheet-state.ts'
import { type ReportSubject, reportReasonsProvider } from './reports-repository.ts'

/** Lets a signed-in user report a product or a seller. */
export const showReportSheet = (container: Container, subject: ReportSubject) =>
  showUserSheet(container, {
    title: copyText('گزارش تخلف'),
    // `close` is handed on to the state, so that a successful send ends the sheet and a failed one
    // leaves it open with its input.
    build: (close) => <ReportSheet subject={subject} close={close} />,
  })

function ReportSheet({ subject, close }: { subject: ReportSubject; close: () => void }) {
  const copyText = useCopyText()
  const container = useContainer()
  // Until these have a value the radio group is empty, while the text field below can already be
  // filled in.
  const reasons = useWatch(reportReasonsProvider)
  const [{ reason, details, sending }, sheet] = useNotifier(() => new ReportSheetState(container, subject, close))
  return (
    <Column gap={12}>
      <Text color="text-secondary">
        {copyText('چه مشکلی دیدید؟ گزارش شما محرمانه است و کارشناسان بازار آن را بررسی می‌کنند.')}
      </Text>
      {reasons.loading && <ProgressBar label={copyText('در حال بارگذاری')} height={3} />}
      <div role="radiogroup">
        {reasons.value?.map(({ key, label }) => (
          <Row key={key} as="label" gap={12} padding={{ y: 10 }}>
            <Radio name="report-reason" checked={key === reason} onChange={() => sheet.choose(key)} />
            <Text>{label}</Text>
          </Row>
        ))}
      </div>
      <AppTextField
        label={copyText('توضیح (اختیاری)')}
        value={details}
        onChange={(text) => sheet.setDetails(text)}
        minLines={3}
        maxLines={3}
        maxLength={2000}
      />
      <AppButton
        data-testid="report-send"
        label={copyText('ارسال گزارش')}
        loading={sending}
        onPress={reason === null ? undefined : () => void sheet.submit()}
      />
    </Column>
  )
}
