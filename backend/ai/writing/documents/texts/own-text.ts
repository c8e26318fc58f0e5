import { asSentence, sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { sentencesAbout, speaksOf } from '#backend/ai/hub/text-tools/sentences-about.ts'
import { inBrief } from '#backend/ai/hub/text-tools/summarize-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isDenial } from '#backend/ai/hub/words/verbs.ts'
import type { WrittenText } from './written-text.ts'

/** What the user gave to write from: a text, a file, an earlier result. */
export interface OwnText {
  name: string
  type: string
  /** Its headings begin with "# ". */
  text: string
}

interface Part {
  heading: string
  paragraphs: string[]
}

export const isPersianText = (text: string): boolean => /\p{Script=Arabic}/u.test(text) || !/[a-z]/i.test(text)

const longestHeading = 60

/** Marked, or a short line that doesn't end as sentences do, above a longer one. */
const isHeading = (line: string, next = ''): boolean =>
  /^#+ /.test(line) ||
  (line.length <= longestHeading && !/[.!؟?؛،:,;|»"]$|^[•\-–*\d۰-۹(«|]/.test(line) && next.length > 2 * line.length)

/** A text by its headings. */
export function partsOf(text: string, first: string): Part[] {
  const lines = text.split('\n').flatMap((line) => line.trim() || [])
  const parts: Part[] = [{ heading: first, paragraphs: [] }]
  for (const [index, line] of lines.entries()) {
    if (isHeading(line, lines[index + 1])) parts.push({ heading: line.replace(/^#+ /, ''), paragraphs: [] })
    else parts.at(-1)!.paragraphs.push(readWords(line).hasVerb() && /\p{L}$/u.test(line) ? asSentence(line) : line)
  }
  return parts.filter(({ paragraphs }, index) => index > 0 || paragraphs.length > 0)
}

const fewestSentences = 3
/** Two long sentences say enough, too. */
const fewestWords = 20

/** Too little to make anything of. */
export const isTooShort = (texts: readonly OwnText[]): boolean =>
  texts.reduce((count, { text }) => count + sentencesOf(text).length, 0) < fewestSentences &&
  texts.reduce((count, { text }) => count + text.trim().split(/\s+/).length, 0) < fewestWords

export const nameOf = ({ name }: OwnText) => name.replace(/\.\w{1,4}$/, '')
const references = /^(?:فهرست )?(?:منابع|مراجع|references|sources)\s*:?$/i

/** Without its headings, and without the sources that it names itself. */
const proseOf = (texts: readonly OwnText[]): string =>
  texts
    .flatMap(({ text }) => partsOf(text, ''))
    .flatMap(({ heading, paragraphs }) => (references.test(heading) ? [] : paragraphs))
    .join('\n')

const fewestToShorten = 8

const denies = (sentence: string) => readWords(sentence).list.some(({ text }) => isDenial(text))

/** A summary that keeps what was not found or not done: without it, a report says something else. */
function essentialsOf(text: string): string | undefined {
  return sentencesOf(text).length < fewestToShorten ? undefined : inBrief(text, denies)?.sentences.join(' ')
}

const isQuestion = /[؟?]|(?<!\p{L})(?:آیا|چرا|چقدر|چند|چیست|چیه|چطور|چگونه|کدام|کدوم|کجاست|کیست)(?!\p{L})/u

/** What the user's texts say of a question, in their own words; nothing where they don't speak of it. */
export function reportOf(
  question: string,
  title: string,
  texts: readonly OwnText[],
  isBrief: boolean,
): WrittenText | undefined {
  const findings = texts.flatMap((own, index) =>
    sentencesAbout(question, proseOf([own]), 5).map((sentence) => `${sentence} [${index + 1}]`),
  )
  if (isQuestion.test(question) && !speaksOf(question, proseOf(texts))) return undefined
  const isPersian = isPersianText(proseOf(texts))
  return {
    title,
    subtitle: isPersian
      ? 'این گزارش فقط از متن و فایل‌هایی ساخته شده است که شما داده‌اید.'
      : 'This report is made from nothing but the texts and files that you gave.',
    // Sentences of several texts beside each other no longer say what they speak of.
    summary: (texts.length === 1 && essentialsOf(proseOf(texts))) || '',
    kind: 'own',
    language: isPersian ? 'fa' : 'en',
    findings,
    sections: texts.flatMap((own, index) =>
      partsOf(own.text, nameOf(own)).map(({ heading, paragraphs }) => ({
        heading,
        paragraphs: shorter(paragraphs, isBrief).map((paragraph) => `${paragraph} [${index + 1}]`),
      })),
    ),
    sources: texts.map(({ name, type }) => ({ title: name, type })),
  }
}

function shorter(paragraphs: readonly string[], isBrief: boolean): readonly string[] {
  if (!isBrief) return paragraphs
  const essentials = essentialsOf(paragraphs.join('\n'))
  return essentials ? [essentials] : paragraphs
}

/** The user's text, whole, as an article. */
export function articleOf(title: string, texts: readonly OwnText[]): WrittenText {
  const isPersian = isPersianText(proseOf(texts))
  return {
    title,
    subtitle: '',
    summary: essentialsOf(proseOf(texts)) ?? '',
    kind: 'own',
    language: isPersian ? 'fa' : 'en',
    sections: texts.flatMap(({ text }) =>
      partsOf(text, isPersian ? 'متن مقاله' : 'Article').map((part) => ({
        ...part,
        points: part.paragraphs.flatMap(sentencesOf),
      })),
    ),
    sources: [],
  }
}
