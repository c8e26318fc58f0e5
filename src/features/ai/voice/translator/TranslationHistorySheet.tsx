/*
 * Shows the user's earlier translations in a sheet and opens the one that is chosen. A tapped row
 * hands its run id to `chooseFromHistory`, which passes it on to `state.resumeRun`. The entries
 * come from the repository in the state's own container, and deleting goes through the state too,
 * so the sheet itself keeps nothing but its list.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { HistoryRow } from '#features/ai/hub/texts/HistoryRow.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { DocumentIcon, LanguagesIcon } from '#ui/icons.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { inOwnDirection } from '#ui/text/in-own-direction.ts'
import { languagePairText, type TranslatorConfig } from './translator-config.ts'
import { type TranslationHistoryEntry, translatorRepositoryProvider } from './translator-repository.ts'
import type { TranslatorState } from './translator-state.ts'

/** Lets the user choose an earlier translation, and opens it. */
export const openMyTranslations = (state: TranslatorState) =>
  chooseFromHistory(state, {
    title: copyText('ترجمه‌های من'),
    build: (choose) => <TranslationHistorySheet state={state} onChoose={choose} />,
    open: (runId) => state.resumeRun(runId),
  })

interface TranslationHistorySheetProps {
  state: TranslatorState
  onChoose: (runId: string) => void
}

function TranslationHistorySheet({ state, onChoose }: TranslationHistorySheetProps) {
  const copyText = useCopyText()
  // `hasMore: false` ends the paging after the first fetch: whatever the repository returns is the
  // whole list.
  const list = usePagedList(async () => {
    const items = await state.container.read(translatorRepositoryProvider).fetchTranslations()
    return { items, hasMore: false, page: 1 }
  })
  const remove = async (entry: TranslationHistoryEntry) => {
    // The row leaves the list only after the state has confirmed the deletion; otherwise it stays
    // where it is.
    if (await state.deleteFromHistory(entry.runId)) list.remove(entry)
  }
  // An entry without `inputPreview` is shown as a file, with the document icon and a fixed title.
  return (
    <HistoryList list={list} emptyText={copyText('هنوز ترجمه‌ای نکرده‌اید.')} moreLabel={copyText('قدیمی‌ترها')}>
      {(entry) => (
        <HistoryRow
          key={entry.runId}
          id={entry.runId}
          icon={entry.inputPreview ? LanguagesIcon : DocumentIcon}
          title={entry.inputPreview ? inOwnDirection(entry.inputPreview) : copyText('ترجمهٔ فایل')}
          subtitle={wrapLtrRuns(detailsOf(entry, state.state.config, copyText))}
          onOpen={() => onChoose(entry.runId)}
          deleteLabel={copyText('حذف از تاریخچه')}
          onDelete={() => void remove(entry)}
        />
      )}
    </HistoryList>
  )
}

/**
 * Both phone platforms share one label; a platform that is not listed here adds no name to the
 * row.
 */
const platforms = new Map([
  ['web', 'سایت'],
  ['android', 'اپ'],
  ['ios', 'اپ'],
  ['telegram', 'تلگرام'],
])

/**
 * Parts that are missing are dropped before joining, so no separator is left dangling: without a
 * mode and a date, the language pair and the platform remain with one dot between them.
 */
function detailsOf(entry: TranslationHistoryEntry, config: TranslatorConfig, copyText: CopyText): string {
  const { sourceLanguage, targetLanguage, mode, sourcePlatform, createdAt } = entry
  return [
    languagePairText(config, sourceLanguage, targetLanguage),
    mode && optionLabel(config.modes, mode),
    copyText(platforms.get(sourcePlatform ?? '') ?? ''),
    createdAt && relativeTimeText(createdAt),
  ]
    .filter(Boolean)
    .join(' · ')
}
