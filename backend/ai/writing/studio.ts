import { joinStudios } from '#backend/ai/hub/ai-tool.ts'
import { writtenDocuments } from './documents/documents.ts'
import { letters } from './letters/letters.ts'

/** Letters and e-mails, research and articles. */
export const writingStudio = joinStudios([letters, writtenDocuments])
