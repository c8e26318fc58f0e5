/*
 * Lists the user's presentations from the repository, page by page, as rows that can be pressed.
 * Each row draws its picture from the themes in the config and its second line from status, number
 * of slides and time of change. Pressing a row only hands the id to the parent, which decides what
 * opens.
 */
import { Presentation as PresentationIcon } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import type { Presentation } from '../records/presentation.ts'
import type { PresentationConfig } from '../records/presentation-config.ts'
import { presentationRepositoryProvider } from '../records/presentation-repository.ts'
import { ThemePreview } from '../slide/ThemeChoice.tsx'

/**
 * Keyed by the status as the record holds it. A status without an entry here is shown by its raw
 * key, so a new one needs its text added.
 */
const statusTexts = new Map([
  ['draft', 'پیش‌نویس'],
  ['planning', 'در حال ساخت ساختار'],
  ['outline_ready', 'ساختار آماده'],
  ['generating', 'در حال ساخت اسلایدها'],
  ['completed', 'آماده'],
  ['failed', 'ناموفق'],
  ['archived', 'بایگانی'],
])

interface PresentationHistoryListProps {
  config: Pick<PresentationConfig, 'themes'>
  onChoose: (id: string) => void
}

/** The user's earlier presentations. */
export function PresentationHistoryList({ config, onChoose }: PresentationHistoryListProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // The repository is read from the container when a page is asked for, not once for the
  // component.
  const list = usePagedList((page) => container.read(presentationRepositoryProvider).listPresentations(page))
  return (
    <HistoryList list={list} emptyText={copyText('هنوز ارائه‌ای نساخته‌اید.')} moreLabel={copyText('موارد بیشتر')}>
      {(presentation) => (
        <ActionRow
          key={presentation.id}
          leading={pictureOf(presentation, config)}
          icon={PresentationIcon}
          titleLines={2}
          title={wrapLtrRuns(presentation.title.trim()) || copyText('ارائهٔ بدون عنوان')}
          subtitle={detailsOf(presentation, copyText)}
          onPress={() => onChoose(presentation.id)}
          data-testid={`history-${presentation.id}`}
        />
      )}
    </HistoryList>
  )
}

/** None where the tool no longer offers its theme. */
function pictureOf(presentation: Presentation, { themes }: Pick<PresentationConfig, 'themes'>) {
  const theme = themes.find(({ key }) => key === presentation.theme)
  return theme && <ThemePreview theme={theme} />
}

const detailsOf = ({ status, slideCount, updatedAt }: Presentation, copyText: CopyText): string =>
  [
    copyText(statusTexts.get(status) ?? status),
    slideCount > 0 && copyText('{n} اسلاید', { n: slideCount }),
    updatedAt && relativeTimeText(updatedAt),
  ]
    .filter(Boolean)
    .join(' · ')
