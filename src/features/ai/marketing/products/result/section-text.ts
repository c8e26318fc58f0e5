import { splitNonEmptyLines } from '#ui/format/texts.ts'
import { faqItems, isListSection, type ProductContent, sectionList, sectionText } from '../product-content.ts'

/** A section as the server takes it. */
export type SectionValue = string | readonly string[] | readonly { readonly q: string; readonly a: string }[]

const blankLines = /\n\s*\n/
const inOneLine = (text: string) => text.trim().replace(/\s*\n\s*/g, ' ')

/** A section as users change it by hand: lists line by line, questions with their answers between blank lines. */
export function editableText(content: ProductContent, section: string): string {
  if (section === 'faq') {
    return faqItems(content)
      .map(({ question, answer }) => `${inOneLine(question)}\n${answer.trim().split(blankLines).join('\n')}`.trim())
      .join('\n\n')
  }
  return isListSection(section)
    ? sectionList(content, section).map(inOneLine).join('\n')
    : sectionText(content, section)
}

/** Nothing while a question still lacks its answer: it would get lost. */
export function sectionValueOf(typed: string, section: string): SectionValue | undefined {
  const text = typed.replaceAll('\r', '').trim()
  if (section === 'faq') {
    const blocks = text.split(blankLines).map((block) => block.trim().split('\n'))
    if (blocks.some((lines) => lines.length < 2)) return undefined
    return blocks.map(([question = '', ...answer]) => ({ q: question.trim(), a: answer.join(' ').trim() }))
  }
  return isListSection(section) ? splitNonEmptyLines(text) : text
}
