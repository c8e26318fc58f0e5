/*
 * Offers the resume as a download in the formats that `config` has switched on. A press hands over
 * to `exportResume`, and the buttons show progress from both the running action and the exports
 * recorded on the resume. With no format on offer, a card about the guest limit may take the place
 * of the buttons.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { isBeingMade } from '#features/ai/hub/texts/server-export.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DownloadIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GuestLimitCard } from '../../GuestLimitCard.tsx'
import { type EditorViewProps, useIsBusy } from './editor-view.ts'
import { exportResume, type ResumeFormat } from './export-resume.ts'

/**
 * The feature decides whether a format is offered. Labels are names of formats and aren't passed
 * through `copyText`.
 */
const formats: readonly [format: ResumeFormat, feature: string, label: string][] = [
  ['pdf', 'pdf_export', 'PDF'],
  ['docx', 'docx_export', 'Word'],
]

/** The resume as a file to apply with. */
export function ResumeFiles({ tool, state, resume }: EditorViewProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const isBusy = useIsBusy(state)
  const offered = formats.filter(([, feature]) => config.features.has(feature))
  // The comparison is with null, so a limit of 0 still brings the card.
  if (offered.length === 0) return tool.guestDailyLimit === null ? null : <GuestLimitCard config={config} />

  // The action covers the request made from here, such as `export:pdf`; the list covers a file
  // that is still being made once no such action runs, for instance after the page is opened anew.
  // Either one spins the button of that format alone.
  const isMaking = (format: string) =>
    action === `export:${format}` || resume.exports.some((made) => made.format === format && isBeingMade(made))
  return (
    <Column gap={10}>
      <SectionTitle title={copyText('دریافت فایل')} padding={0} />
      <EqualColumns columns={() => offered.length}>
        {offered.map(([format, , label]) => (
          <AppButton
            key={format}
            variant={format === 'pdf' ? 'primary' : 'secondary'}
            icon={DownloadIcon}
            label={label}
            loading={isMaking(format)}
            onPress={isBusy ? undefined : () => void exportResume(state, resume, format)}
            data-testid={`export-${format}`}
          />
        ))}
      </EqualColumns>
      {offered.some(([format]) => isMaking(format)) && (
        <Text type="body-3" color="text-muted" align="center" role="status" onPage>
          {copyText('فایل در حال ساخت است…')}
        </Text>
      )}
    </Column>
  )
}
