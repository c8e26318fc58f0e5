import type { Content } from '#backend/ai/writing/documents/content.ts'
import type { Run } from '#backend/core/runs.ts'

/** What another tool has written: an article with its headings, of which the run itself only says the beginning. */
export function runText({ members }: Run): string {
  const { document } = (members.result ?? {}) as { document?: { content?: Content } }
  if (!document?.content) return String(members.output ?? '')
  const { title, subtitle, sections } = document.content
  const parts = sections.map(({ heading, paragraphs }) =>
    [`# ${heading}`, ...paragraphs.map(({ text }) => text)].join('\n'),
  )
  return [`# ${title}`, subtitle, ...parts].join('\n')
}
