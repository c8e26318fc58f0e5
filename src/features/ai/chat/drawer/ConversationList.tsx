/*
 * Shows the searchable, paged list of conversations with the credit bar as its header. The search
 * text flows from the box into the query state, and from there into both the request and the
 * question that the paged list is asked. Pressing a tile marks it as read in the list and hands
 * the conversation to the caller.
 */
import { useEffect, useState } from 'react'
import { apiClientProvider } from '#core/api/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { ChatIcon, NothingFoundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { CallReports } from '../live/call-reports.ts'
import { ConversationTile } from './ConversationTile.tsx'
import { CreditBar } from './CreditBar.tsx'
import { type ConversationSummary, fetchConversations } from './conversation-summary.ts'
import { placeholderConversations } from './sample-conversations.ts'

/** The user's conversations, to be searched. */
export function ConversationList({ onOpen }: { onOpen: (conversation: ConversationSummary) => void }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [query, setQuery] = useState('')
  // Without a loaded account there is no header, while the list itself does not wait for it.
  const { value: account } = useWatch(aiAccountSummaryProvider)
  const list = usePagedList(
    (page, cursor) => fetchConversations(container.read(apiClientProvider), query, { page, cursor }),
    { question: query, reloadOn: ['ai'] },
  )
  // Runs once the list is mounted. The void matters: React would take a returned value for a
  // cleanup function.
  useEffect(() => void CallReports.endLeft(container), [container])
  // Changes the row on the spot instead of loading the list again. The caller gets the
  // conversation as it was, with its unread mark.
  const open = (conversation: ConversationSummary) => {
    list.replace({ ...conversation, unread: false })
    onOpen(conversation)
  }

  // An empty list means one of two things: a search without a match, or no conversations yet.
  const empty = query ? (
    <EmptyState
      title={copyText('گفت‌وگویی پیدا نشد')}
      message={copyText('عبارت دیگری را جست‌وجو کنید.')}
      icon={NothingFoundIcon}
    />
  ) : (
    <EmptyState
      data-testid="ai-empty"
      title={copyText('هنوز گفت‌وگویی ندارید')}
      message={copyText('سؤالتان را بپرسید؛ گفت‌وگوها اینجا نگه داشته می‌شوند.')}
      icon={ChatIcon}
    />
  )

  // The search box stands outside the list view, so it stays in place when the list shows its
  // empty state.
  return (
    <>
      <Column padding={{ x: 16, bottom: 8 }}>
        <SearchBox hint={copyText('جست‌وجو در گفت‌وگوها')} onSearch={setQuery} data-testid="ai-drawer-search" />
      </Column>
      <PagedListView
        list={list}
        header={
          account && (
            <Column padding={{ x: 16 }}>
              <CreditBar credits={account.credits} />
            </Column>
          )
        }
        renderItem={(conversation) => (
          <ConversationTile conversation={conversation} onPress={() => open(conversation)} />
        )}
        gap={8}
        padding={{ x: 16, top: 8, bottom: 16 }}
        placeholders={placeholderConversations}
        empty={empty}
      />
    </>
  )
}
