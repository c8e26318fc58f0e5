import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone, shortened, type Tone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inBrief } from '#backend/ai/hub/text-tools/summarize-text.ts'
import { officialWordsIn } from '#backend/ai/hub/text-tools/tone-doubts.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { languageOf, translate } from '#backend/ai/voice/translator/translate.ts'
import { type Answer, free, inShort, quoted } from './answer.ts'

// What can be done with a text; each says free of charge where nothing comes of it.

const otherLanguage = /عربی|ترکی|آلمانی|فرانسه|فرانسوی|کردی|روسی|چینی|اسپانیایی|ایتالیایی|arabic|german|french|turkish/i

/** «خسته نباشید» has no translation word by word, but an answer. */
export function inPhraseBook(text: string): Answer | undefined {
  if (text.length > 40) return undefined
  const phrase = text.replace(/^(?:کلمهٔ?|واژهٔ?|جملهٔ?|عبارت|لغت)\s+|[«»"؟?!.]/gu, '').trim()
  const known = factAbout(languageOf(phrase) === 'fa' ? `${phrase} به انگلیسی` : `معنی ${phrase}`)
  return known && /به انگلیسی$|^معنی [a-z]/i.test(known.name) ? { text: `**${phrase}**: ${known.answer}` } : undefined
}

export function translated(text: string, wish: string): Answer {
  if (otherLanguage.test(wish)) return free('فقط میان فارسی و انگلیسی ترجمه می‌کنم.')
  const known = inPhraseBook(text)
  if (known) return known
  const to = languageOf(text) === 'fa' ? 'en' : 'fa'
  const { text: output, segments, notUnderstood, isWordByWord } = translate(text, { to, manner: 'natural', terms: [] })
  const left = segments.find(({ isLeft }) => isLeft)
  const faults = left ? [] : whatIsWrong('same', text, output)
  if (left || faults.length > 0) {
    const words = notUnderstood.length > 0 ? ` این‌ها را نمی‌شناسم: ${notUnderstood.slice(0, 5).join('، ')}.` : ''
    const part = left?.source ?? faults[0]!
    return free(`«${inShort(part)}» را نمی‌توانم با اطمینان ترجمه کنم.${words} جمله را ساده‌تر بنویسید و دوباره بفرستید.`)
  }
  const note =
    isWordByWord && / /.test(output.trim())
      ? '\n\nاین ترجمه واژه‌به‌واژه ساخته شده است؛ پیش از فرستادن یک بار بخوانیدش.'
      : ''
  return { text: quoted(output) + note }
}

/** The title above a text would take the place of something that is said. */
const withoutTitle = (text: string) =>
  text.replace(/^([^.!؟?:\n]{1,60})\n+(?=\S)/, (line, title) => (readWords(title).hasVerb() ? line : ''))

export function summarised(text: string): Answer {
  const brief = inBrief(withoutTitle(text).replace(/^(?:#+|•) /gm, ''))
  if (!brief) return free('این متن همین حالا هم کوتاه است؛ جمله‌ای نیست که بشود از آن گذشت.')
  const list = brief.sentences.map((sentence) => `- ${sentence}`).join('\n')
  return brief.isForAll ? { text: list } : free(`فقط اصل مطلب:\n\n${list}`)
}

export function inManner(tone: Tone) {
  return (text: string): Answer => {
    const output = inTone(text, tone)
    const left = unfinished[tone]?.(output) ?? []
    if (left.length === 0) return changed(text, output)
    const words = [...new Set(left)].map((word) => `«${word}»`).join('، ')
    return free(`تا اینجا عوض شد:\n\n${quoted(output)}\n\nاین‌ها را خودتان باید عوض کنید: ${words}.`)
  }
}

/** What doesn't belong into a text of that tone, and no rule here turns for sure. */
const unfinished: Partial<Record<Tone, (text: string) => string[]>> = {
  // «می‌خواهی»
  formal: (text) => [
    ...spokenWordsIn(text),
    ...(text.match(/(?<![\p{L}\u200c])ن?می\u200c\p{L}+ی(?![\p{L}\u200c])/gu) ?? []),
  ],
  simple: officialWordsIn,
}

function changed(text: string, output: string): Answer {
  if (output.trim() === text.trim()) return free('در این متن چیزی پیدا نکردم که عوض کنم.')
  const faults = whatIsWrong('same', text, output)
  if (faults.length > 0) return free(`«${inShort(faults[0]!)}» در متن تازه درست نمی‌آمد؛ همین بخش را ساده‌تر بنویسید.`)
  return { text: quoted(output) }
}

export function madeShort(text: string): Answer {
  const output = shortened(text)
  if (output !== text) return changed(text, output)
  return free(
    'در این متن سلام، تعارف یا تکراری نیست که بشود بی‌دردسر برداشت. اگر فقط نکته‌های مهمش را می‌خواهید، بنویسید «خلاصه کن».',
  )
}

export function corrected(text: string): Answer {
  const answer = changed(text, correctPersian(text).output)
  if (answer.isFree) return answer
  return { text: `${answer.text}\n\nفقط غلط‌هایی درست شد که می‌شناسم؛ خودتان هم یک بار بخوانیدش.` }
}
