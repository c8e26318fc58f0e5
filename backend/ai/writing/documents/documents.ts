import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { articleTool } from './article-tool.ts'
import { documentRoutes } from './document-routes.ts'
import { WrittenDocuments } from './document-store.ts'
import { researchTool } from './research-tool.ts'
import { addSampleDocuments } from './sample-documents.ts'
import { WritingWork } from './writing-work.ts'

/** The research and the article writer, with the calls for what they write. */
export function writtenDocuments({ accounts, aiSamples, clock, files, model, uploads }: Backend) {
  const documents = new WrittenDocuments(clock)
  aiSamples.push(() => addSampleDocuments(documents, clock, accounts.byMobile(sampleMobile)!))
  const work = new WritingWork(documents, uploads, model)
  return { tools: [articleTool(work), researchTool(work)], routes: documentRoutes(documents, files) }
}
