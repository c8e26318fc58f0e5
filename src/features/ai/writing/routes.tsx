import { handOffOf } from '#core/navigation/hand-off.ts'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { choiceOf, identityOf, isQuery, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import type { ResearchTool } from './documents/research-tool.ts'

type CommunicationTool = 'email_writer' | 'letter_writer'

const ResearchWriterToolPage = lazyPage(
  async () => (await import('./documents/ResearchWriterToolPage.tsx')).ResearchWriterToolPage,
)
const CommunicationWriterToolPage = lazyPage(
  async () => (await import('./letters/CommunicationWriterToolPage.tsx')).CommunicationWriterToolPage,
)
const WritingPreferencesPage = lazyPage(
  async () => (await import('./preferences/WritingPreferencesPage.tsx')).WritingPreferencesPage,
)

const researchRoute = (path: string, slug: ResearchTool): Route => ({
  path,
  identity: (page) => identityOf(queryText(page, 'd'), queryText(page, 'run'), queryText(page, 'from'), page.extra),
  build: (page) => (
    <ResearchWriterToolPage
      slug={slug}
      documentId={queryText(page, 'd')}
      runId={queryText(page, 'run')}
      sourceId={queryText(page, 'from')}
      prefill={handOffOf(page).prefill}
    />
  ),
})

const communicationRoute = (path: string, tool: CommunicationTool): Route => ({
  path,
  identity: (page) => identityOf(queryText(page, 'c'), queryText(page, 'text'), page.extra),
  build: (page) => (
    <CommunicationWriterToolPage
      tool={tool}
      communicationId={queryText(page, 'c')}
      prefill={handOffOf(page).prefill ?? queryText(page, 'text')}
      isReply={handOffOf(page).reply === true || isQuery(page, 'mode', 'reply')}
    />
  ),
})

export const writingRoutes: Route[] = [
  researchRoute('/ai/tools/article-writer', 'article_writer'),
  researchRoute('/ai/tools/research-writer', 'research_writer'),
  communicationRoute('/ai/tools/email-writer', 'email_writer'),
  communicationRoute('/ai/tools/letter-writer', 'letter_writer'),
  {
    path: '/ai/writing-preferences',
    build: (page) => (
      <WritingPreferencesPage
        tool={choiceOf(queryText(page, 'tool'), ['email_writer', 'letter_writer'], 'email_writer')}
      />
    ),
  },
]
