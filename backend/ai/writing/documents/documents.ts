import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { documentRoutes } from './document-routes.ts'
import { documentTools } from './document-tools.ts'
import { addSampleDocuments } from './sample-documents.ts'
import { WrittenDocuments } from './written-documents.ts'

/** The research and the article writer, with the calls for what they write. */
export function writtenDocuments({ accounts, aiSamples, clock, files, uploads }: Backend) {
  const documents = new WrittenDocuments(clock)
  aiSamples.push(() => addSampleDocuments(documents, clock, accounts.byMobile(sampleMobile)!))
  return { tools: documentTools(documents, uploads), routes: documentRoutes(documents, files) }
}
