import { textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { isKnown, readAsked } from '#backend/ai/hub/knowledge/asking-words.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { articleAbout } from '#backend/ai/hub/knowledge/find-article.ts'
import { asHeard, rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { findLesson } from '#backend/ai/learning/texts/lessons.ts'
import { partsOf } from './own-text.ts'

/** They say what kind of text is wanted, and nothing about its subject. */
const kinds =
  /^(?:زندگی‌?نامهٔ?|بیوگرافی|سرگذشت|معرفی|آشنایی با|بیماری|همه ?چیز دربارهٔ?)(?: کامل)? (?=\S)|(?: چیست| چیه)?[؟?]?$/gu

/** One line on green tea in an article on all foods makes none on green tea. */
function isItsSubject(title: string, subject: string): boolean {
  // «سیاهچاله» is «سیاه‌چاله».
  const said = new Set([...rootsIn(title), ...title.split(' ').map(asHeard)])
  const { words } = readAsked(subject.replace(/^(?:فواید|فایده‌های|خواص|مزایای?|مضرات|ضررهای?|اهمیت) /u, ''))
  const telling = words.filter(({ isLight }) => !isLight)
  // «امام زمان»
  if (telling.length === 0) return words.every((word) => isKnown(word, said))
  return telling.some((word) => isKnown(word, said))
}

/** What is known here about a topic, without a source; only where that is about nothing else. */
export function knownSections(topic: string): { heading: string; paragraphs: string[] }[] {
  const subject = topic.replace(kinds, '').trim()
  const found = articleAbout(subject)
  const article = found && isItsSubject(found.title, subject) ? found : undefined
  const lesson = findLesson(subject)
  const text = article ? textOf(article) : lesson && isItsSubject(lesson.title, subject) ? lesson.text : undefined
  if (text) {
    return partsOf(text, subject).map(({ heading, paragraphs }) => ({
      heading,
      paragraphs: paragraphs.map((line) => line.replace(/^(?:-|[\d۰-۹]+\.) /, '').replaceAll('**', '')),
    }))
  }
  const fact = factAbout(subject)
  return fact ? [{ heading: fact.name, paragraphs: [asSentence(fact.answer.replaceAll('**', ''))] }] : []
}
