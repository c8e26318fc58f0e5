/*
 * Shows a sheet where the user settles how a quiz or a deck is printed, then has the file made and
 * shares it. The choices live in the sheet's state, starting from the defaults of the options, and
 * become a request body when the button is pressed. `makeFile` runs through the sheet's own
 * `ToolActions`, whose state disables the controls and feeds the progress and error cards. If it
 * gives true the sheet closes; otherwise it stays open with the choices kept.
 */
import { useId, useState } from 'react'
import { analyticsProvider } from '#core/api/providers.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { ToolErrorCard } from '#features/ai/hub/access/ToolErrorCard.tsx'
import { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { isBeingMade, makeExport } from '#features/ai/hub/texts/server-export.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Radio } from '#ui/fields/Radio.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ExportOptions } from '../records/education-config.ts'
import { Setting } from '../Setting.tsx'
import { defaultPrintChoices, type PrintChoices, toPrintRequest } from './print-options.ts'

interface PrintExport {
  /** Of the tool that it belongs to. */
  readonly slug: string
  /** Where the exports of a quiz or a deck are. */
  readonly path: string
  /**
   * Decides which controls appear: formats are offered from two upwards, layouts from one upwards,
   * and answers in any case.
   */
  readonly options: ExportOptions
  /** Of the sheet. */
  readonly title: string
  /** What the quiz or the deck is called. */
  readonly name?: string | null
  readonly makeLabel: string
  readonly explanationsLabel: string
  /**
   * Governs both the switch in the sheet and the `header` field of the request. Left out, it
   * counts as false and the request has no `header` at all, whatever the choices say.
   */
  readonly offersHeader?: boolean
  /** What a layout means, by its key, where the server doesn't say. */
  readonly layoutNotes?: Readonly<Record<string, string>>
}

/** Lets the user choose how something is printed, and hands the file on. */
export const showPrintExport = (container: Container, print: PrintExport) =>
  showUserSheet<true>(container, {
    title: print.title,
    // Closing with true tells the caller that the file was handed on.
    build: (close) => <PrintExportSheet {...print} container={container} onDone={() => close(true)} />,
  })

function PrintExportSheet({ container, onDone, ...print }: PrintExport & { container: Container; onDone: () => void }) {
  const copyText = useCopyText()
  const { slug, options, makeLabel, explanationsLabel, offersHeader = false, layoutNotes } = print
  // The defaults are worked out on the first render alone, so a later change of `options` doesn't
  // undo what the user has chosen.
  const [choices, setChoices] = useState(() => defaultPrintChoices(options))
  const [{ action, busyLabel, stageLabel }, actions] = useNotifier(() => new ToolActions(container, slug))
  const isBusy = action !== undefined
  // Lays the change over the choices that this render saw, so fields that must change together
  // belong in one call.
  const choose = (change: Partial<PrintChoices>) => setChoices({ ...choices, ...change })
  const make = async () => {
    // Both false and undefined leave the sheet open, so the user can try again with the same
    // choices.
    if (await makeFile(container, actions, print, choices)) onDone()
  }
  return (
    <Column gap={16}>
      {options.formats.length > 1 && (
        <TitledChoice
          title={copyText('قالب فایل')}
          name="export-format"
          options={options.formats}
          selected={choices.format}
          onChange={(format) => choose({ format })}
          disabled={isBusy}
        />
      )}
      <TitledChoice
        title={copyText('پاسخ‌ها')}
        name="export-answers"
        options={options.answers}
        selected={choices.answers}
        onChange={(answers) => choose({ answers })}
        disabled={isBusy}
      />
      {options.layouts.length > 0 && (
        <Setting title={copyText('شکل چاپ')}>
          <LayoutChoices
            layouts={options.layouts}
            notes={layoutNotes}
            selected={choices.layout}
            onSelect={(layout) => choose({ layout })}
            disabled={isBusy}
          />
        </Setting>
      )}
      <Column>
        <SwitchLine
          title={explanationsLabel}
          checked={choices.hasExplanations}
          disabled={isBusy}
          onChange={(hasExplanations) => choose({ hasExplanations })}
          data-testid="export-explanations"
        />
        {offersHeader && (
          <SwitchLine
            title={copyText('جای نام، کلاس و نمره')}
            checked={choices.hasHeader}
            disabled={isBusy}
            onChange={(hasHeader) => choose({ hasHeader })}
            data-testid="export-header"
          />
        )}
      </Column>
      {busyLabel && <ProgressCard label={stageLabel ?? busyLabel} />}
      <ToolErrorCard slug={slug} actions={actions} />
      <AppButton
        icon={DocumentIcon}
        label={makeLabel}
        haptic
        loading={isBusy}
        onPress={() => void make()}
        data-testid="export-make"
      />
    </Column>
  )
}

interface LayoutChoicesProps {
  layouts: readonly ToolOption[]
  notes?: Readonly<Record<string, string>>
  /**
   * Undefined leaves every radio unchecked, since no key equals it.
   */
  selected?: string
  onSelect: (key: string) => void
  disabled: boolean
}

function LayoutChoices({ layouts, notes = {}, selected, onSelect, disabled }: LayoutChoicesProps) {
  // A generated name ties these radios into one group and keeps them apart from the radios of
  // another list on the page.
  const group = useId()
  return layouts.map(({ key, label, description }) => {
    // The server's description wins. An empty one counts as missing because of `||`: for the key
    // 'fold' with description '', the text of `notes.fold` is shown, and without that no second
    // line.
    const note = description || notes[key]
    return (
      <Row key={key} as="label" gap={12} style={{ minBlockSize: 48 }} data-testid={`export-layout-${key}`}>
        <Radio name={group} checked={key === selected} disabled={disabled} onChange={() => onSelect(key)} />
        <Column grow>
          <Text>{label}</Text>
          {note && (
            <Text type="body-3" color="text-muted" lineHeight={1.7}>
              {wrapLtrRuns(note)}
            </Text>
          )}
        </Column>
      </Row>
    )
  })
}

/** True once the file was handed on. */
const makeFile = (container: Container, actions: ToolActions, print: PrintExport, choices: PrintChoices) =>
  actions.perform(
    'export',
    async ({ signal, onStage }) => {
      const { slug, path, name, offersHeader = false } = print
      // Filled in from the progress reports, so that the tracked format is the one reported for
      // the file rather than the one asked for. It stays empty if no report arrives.
      let format = ''
      const file = await makeExport(
        container,
        path,
        { body: toPrintRequest(choices, offersHeader) },
        {
          signal,
          // Called with the state of the export. Once that is no longer being made, the label
          // moves on from preparing to receiving the file, which `makeExport` has yet to return.
          onProgress: (made) => {
            format = made.format
            if (!isBeingMade(made)) onStage(copyText('در حال دریافت فایل…'))
          },
        },
      )
      // Tracked once the file has arrived and before it is shared, so a download counts even if
      // the user then cancels the sharing.
      container.read(analyticsProvider).track('document_downloaded', { tool: slug, format })
      // After an abort nothing is shared and the result is false, which keeps `onDone` from being
      // called. A null name is passed on as undefined.
      return !signal.aborted && shareFile(file, name ?? undefined)
    },
    { busyLabel: copyText('در حال آماده‌سازی فایل…') },
  )
