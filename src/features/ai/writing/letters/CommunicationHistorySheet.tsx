/*
 * Lists the user's earlier letters or e-mails, from which one can be opened or deleted.
 * `openHistory` gives the sheet to `chooseFromHistory` together with what to do with the chosen
 * id, while the sheet itself only reports ids. Pages come from the repository, but deletion goes
 * through the screen state. The functions at the end turn an item into the icon, title and details
 * of its row.
 */
import { Mail, ScrollText } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, copyText, useCopyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { HistoryList } from '#features/ai/hub/texts/HistoryList.tsx'
import { HistoryRow } from '#features/ai/hub/texts/HistoryRow.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { type IconDrawing, ReplyIcon } from '#ui/icons.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import type { Communication } from './communication.ts'
import type { CommunicationConfig } from './communication-config.ts'
import type { CommunicationWriterScreenState } from './communication-writer-screen-state.ts'

/**
 * Uses the plain `copyText` instead of the hook, because `openHistory` calls it from a press
 * handler, where hooks cannot run.
 */
export const historyTitle = ({ isLetter }: CommunicationConfig): string =>
  copyText(isLetter ? 'نامه‌های من' : 'ایمیل‌های من')

/** Lets the user choose an earlier text, and opens it. */
export const openHistory = (state: CommunicationWriterScreenState) =>
  chooseFromHistory(state, {
    title: historyTitle(state.state.config),
    build: (choose) => <CommunicationHistorySheet state={state} onChoose={choose} />,
    open: (id) => state.openCommunication(id),
  })

interface CommunicationHistorySheetProps {
  state: CommunicationWriterScreenState
  onChoose: (id: string) => void
}

function CommunicationHistorySheet({ state, onChoose }: CommunicationHistorySheetProps) {
  const copyText = useCopyText()
  const { slug, isLetter } = state.state.config
  // The id of a page's last item is the cursor for the page after it: if a page ends with the id
  // "c41", that is the cursor it returns. An empty page has no last item, so its cursor is
  // undefined.
  const list = usePagedList(async (page, cursor) => {
    const { items, hasMore } = await state.repository.listCommunications(slug, cursor)
    return { items, hasMore, page, cursor: items.at(-1)?.id }
  })

  const remove = async (item: Communication) => {
    // The row leaves the list only once the deletion reports success; otherwise it stays.
    if (await state.deleteCommunication(item)) list.remove(item)
  }

  return (
    <HistoryList
      list={list}
      emptyText={copyText(isLetter ? 'هنوز نامه‌ای ننوشته‌اید.' : 'هنوز ایمیلی ننوشته‌اید.')}
      moreLabel={copyText('قدیمی‌ترها')}
    >
      {(item) => (
        <HistoryRow
          key={item.id}
          id={item.id}
          icon={iconOf(item)}
          title={titleOf(item)}
          subtitle={wrapLtrRuns(detailsOf(item, copyText))}
          onOpen={() => onChoose(item.id)}
          onDelete={() => void remove(item)}
        />
      )}
    </HistoryList>
  )
}

/** An English one reads from left to right as a whole, with what ends its sentence. */
function titleOf({ title, typeLabel, language }: Communication): string {
  // An empty title counts as missing too, so the type's label takes its place.
  const text = title || typeLabel
  // U+2066 and U+2069 isolate the whole title as left-to-right, which keeps a closing full stop at
  // its right end within a right-to-left page. In other languages only the left-to-right runs are
  // wrapped.
  return language === 'en' ? `\u2066${text}\u2069` : wrapLtrRuns(text)
}

function iconOf({ type }: Communication): IconDrawing {
  // An unknown type ends up with the mail icon, like any that is neither 'letter' nor 'reply'.
  if (type === 'letter') return ScrollText
  return type === 'reply' ? ReplyIcon : Mail
}

/**
 * Where a text was written; both mobile platforms share one label.
 */
const sources = new Map([
  ['telegram', 'تلگرام'],
  ['web', 'سایت'],
  ['android', 'اپلیکیشن'],
  ['ios', 'اپلیکیشن'],
])

function detailsOf(item: Communication, copyText: CopyText): string {
  const { typeLabel, purposeLabel, isBusiness, brandProfileName, sourcePlatform, updatedAt } = item
  // Missing parts are filtered out before joining, so no separator is left over. The brand is
  // named only for a business text: type "A", purpose "B", a brand but `isBusiness` false,
  // platform "web" and no date give "A", "B" and the label for the site.
  return [
    typeLabel,
    purposeLabel,
    isBusiness && brandProfileName,
    copyText(sources.get(sourcePlatform ?? '') ?? ''),
    updatedAt && relativeTimeText(updatedAt),
  ]
    .filter(Boolean)
    .join(' · ')
}
