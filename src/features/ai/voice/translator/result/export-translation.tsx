/*
 * Exports the shown translation as a file in two stages. A sheet first asks for the format and,
 * where possible, the bilingual layout; its promise gives the choice or nothing. The download then
 * runs as the 'export' action, which supplies the busy label, the handling of refusals and the
 * abort signal, and ends by sharing the file.
 */
import { useState } from 'react'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { translatorTitle } from '../translator-config.ts'
import { type TranslationExport, translatorRepositoryProvider } from '../translator-repository.ts'
import type { TranslatorState } from '../translator-state.ts'
import { canShowBilingual } from './translation-result.ts'

/** Hands the translation on as a file, of the kind that the user chooses. */
export async function exportTranslation(state: TranslatorState) {
  // Read once, before the sheet opens. The export stays with this result's run id even if another
  // translation is on show by the time the user chooses.
  const { shown } = state.state
  if (!shown) return
  const { result, isBilingual } = shown
  const wanted = await showUserSheet<TranslationExport>(state.container, {
    title: copyText('دریافت فایل ترجمه'),
    // The sheet's `close` is passed as `onChoose`, so pressing a format both closes the sheet and
    // resolves the promise with the choice.
    build: (close) => (
      <TranslationExportOptions offersBilingual={canShowBilingual(result)} isBilingual={isBilingual} onChoose={close} />
    ),
  })
  // Closing the sheet without choosing ends here, before any action starts.
  if (!wanted) return
  await state.actions.perform('export', ({ signal }) => download(state, result.runId, wanted, signal), {
    busyLabel: copyText('در حال ساخت فایل…'),
    onRefused: tellRefusal,
  })
}

async function download(state: TranslatorState, runId: string, wanted: TranslationExport, signal: AbortSignal) {
  const file = await state.container.read(translatorRepositoryProvider).downloadExport(runId, wanted, signal)
  // Comes after the awaited download, so one that throws is not tracked.
  state.track('document_downloaded', { format: wanted.format })
  // The signal may be aborted when the file has already arrived; the check keeps a share dialog
  // from opening after that.
  if (!signal.aborted) await shareFile(file, copyText(translatorTitle))
}

interface TranslationExportOptionsProps {
  offersBilingual: boolean
  /** As the translation shows now. */
  isBilingual: boolean
  onChoose: (wanted: TranslationExport) => void
}

/**
 * The remaining props are gathered as `shown`, which keeps the incoming `isBilingual` apart from
 * the local state of the same name.
 */
function TranslationExportOptions({ offersBilingual, onChoose, ...shown }: TranslationExportOptionsProps) {
  const copyText = useCopyText()
  // Starts from the layout on screen, but only where bilingual is offered: false with true gives
  // false, so a hidden switch cannot ask for a bilingual file. Changing it here leaves the view
  // itself alone.
  const [isBilingual, setBilingual] = useState(offersBilingual && shown.isBilingual)
  // Each row sends its own format together with the switch's present value, so the switch has to
  // be set before a row is pressed.
  const row = (format: TranslationExport['format'], title: string) => (
    <ActionRow
      icon={DocumentIcon}
      title={title}
      chevron={false}
      onPress={() => onChoose({ format, isBilingual })}
      data-testid={`export-${format}`}
    />
  )
  return (
    <Column gap={8}>
      {offersBilingual && (
        <SwitchLine
          title={copyText('دوزبانه')}
          subtitle={copyText('هر بخش متن اصلی بالای ترجمه‌اش')}
          checked={isBilingual}
          onChange={setBilingual}
          data-testid="export-bilingual"
        />
      )}
      <WideRows>
        {row('docx', copyText('فایل Word'))}
        {row('txt', copyText('فایل متنی (TXT)'))}
      </WideRows>
    </Column>
  )
}
