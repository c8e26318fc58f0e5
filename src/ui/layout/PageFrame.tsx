import { PageBody, type PageBodyProps } from './PageBody.tsx'
import { TopBarPage, type TopBarProps } from './TopBarPage.tsx'

/** The frame of a page: top bar with the way back, scrolling content in a readable column, footer. */
export function PageFrame({ title, leading, actions, ...body }: TopBarProps & PageBodyProps) {
  return (
    <TopBarPage title={title} leading={leading} actions={actions}>
      <PageBody {...body} />
    </TopBarPage>
  )
}
