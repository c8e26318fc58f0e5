import type { JsonMap } from '#core/api/json.ts'
import type { ArticleContent, ArticleSection, CitedText } from './article-content.ts'

const withMarks = ({ text, cites }: CitedText) => text + cites.map((number) => ` [${number}]`).join('')

/** A whole document as one plain text, its parts an empty line apart. */
export function documentPlainText(
  { title, summary, keyFindings, sections, faq }: ArticleContent,
  references: readonly string[],
  trailing: string | null,
): string {
  const blocks = [
    title,
    summary,
    ...keyFindings.map((finding) => `• ${withMarks(finding)}`),
    ...sections.flatMap(({ heading, paragraphs }) => [heading, ...paragraphs.map(withMarks)]),
    ...faq.map(({ question, answer, cites }) => `${question}\n${withMarks({ text: answer, cites })}`),
    ...(references.length > 0 ? ['منابع:', ...references] : []),
    trailing,
  ]
  return blocks.filter(Boolean).join('\n\n')
}

/** A section as users edit it: the citations are marks in the text, which the server reads again. */
export const sectionEditText = ({ paragraphs }: Pick<ArticleSection, 'paragraphs'>): string =>
  paragraphs.map(withMarks).join('\n\n')

/** However the marks and the lines between the paragraphs were typed. */
export const hasSameText = (section: Pick<ArticleSection, 'paragraphs'>, text: string): boolean =>
  sectionEditText(section).replace(/\s+/g, '') === text.replace(/\s+/g, '')

/** The edited text in paragraphs. Each has the id of the one that stood in its place. */
export const paragraphsFromText = ({ paragraphs }: Pick<ArticleSection, 'paragraphs'>, text: string): JsonMap[] =>
  text
    .split(/\n\s*\n/)
    .map((part) => part.trim())
    .filter(Boolean)
    .map((part, index) => {
      const id = paragraphs[index]?.id
      return { ...(id && { id }), text: part }
    })
