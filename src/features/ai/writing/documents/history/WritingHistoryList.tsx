import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { BookIcon, DocumentIcon } from '#ui/icons.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import type { ResearchMode, ResearchWriterConfig } from '../records/research-writer-config.ts'
import { writingRepositoryProvider } from '../records/writing-repository.ts'
import type { WrittenDocument } from '../records/written-document.ts'
import { documentStatusText } from './document-status-text.ts'

interface WritingHistoryListProps {
  config: ResearchWriterConfig
  onChoose: (id: string) => void
}

/** The user's earlier researches or articles. */
export function WritingHistoryList({ config, onChoose }: WritingHistoryListProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { slug, isResearch, modes } = config
  const list = usePagedList((page) => container.read(writingRepositoryProvider).listDocuments(slug, page))

  return (
    <HistoryList
      list={list}
      emptyText={copyText(isResearch ? 'هنوز تحقیقی نساخته‌اید.' : 'هنوز مقاله‌ای ننوشته‌اید.')}
      moreLabel={copyText('موارد بیشتر')}
    >
      {(document) => (
        <ActionRow
          key={document.id}
          icon={isResearch ? BookIcon : DocumentIcon}
          title={wrapLtrRuns(document.title.trim()) || copyText('بی‌نام')}
          titleLines={2}
          subtitle={detailsOf(document, modes, copyText)}
          onPress={() => onChoose(document.id)}
          data-testid={`history-${document.id}`}
        />
      )}
    </HistoryList>
  )
}

function detailsOf(document: WrittenDocument, modes: readonly ResearchMode[], copyText: CopyText): string {
  const { status, mode, wordCount, sourceCount, updatedAt } = document
  const parts = [
    copyText(documentStatusText(status)),
    modes.find(({ key }) => key === mode)?.label,
    wordCount > 0 && copyText('{n} کلمه', { n: wordCount }),
    sourceCount > 0 && copyText('{n} منبع', { n: sourceCount }),
    updatedAt && relativeTimeText(updatedAt),
  ]
  return parts.filter(Boolean).join(' · ')
}
