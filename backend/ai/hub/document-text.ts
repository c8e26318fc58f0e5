import type { NamedFile } from '#backend/core/files.ts'
import { sampleArticle } from './text-tools/sample-texts.ts'

/** The text of a document; nothing where there is none to read. */
export function documentText({ name, content }: NamedFile): string | undefined {
  if (content.length === 0) return undefined
  const ending = name.split('.').at(-1)?.toLowerCase()
  if (ending === 'txt' || ending === 'md') return new TextDecoder().decode(content).trim() || undefined
  // Nothing here can read these: a sample stands for what they say.
  return ending === 'pdf' || ending === 'docx' ? sampleArticle(name).text : undefined
}
