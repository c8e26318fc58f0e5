import { correctPersian } from './persian-corrections.ts'

export type Tone = 'formal' | 'friendly' | 'simple'

const simpler: [string, string][] = [
  ['می‌باشد', 'است'],
  ['می‌باشند', 'هستند'],
  ['گردید', 'شد'],
  ['می‌گردد', 'می‌شود'],
  ['نمایید', 'کنید'],
  ['جهت', 'برای'],
  ...['این جهت', 'آن جهت', 'همین جهت', 'هر جهت', 'در جهت'].map((phrase): [string, string] => [phrase, phrase]),
  ['توسط', 'به دست'],
]

/** A phrase goes before the words in it. */
const wordings: Record<Tone, Map<string, string>> = {
  formal: new Map([
    ['سلام', 'با سلام و احترام'],
    ['با سلام', 'با سلام'],
    ['سلام و', 'سلام و'],
    ['سلام خسته', 'سلام، خسته'],
    ['سلام وقت', 'سلام، وقت'],
    ['میخوام', 'می‌خواهم'],
    ['می‌خوام', 'می‌خواهم'],
    ['می‌شه', 'می‌شود'],
    ['بدم', 'بدهم'],
    ['بدین', 'بدهید'],
    ['میشه', 'می‌شود'],
    ['نمی‌شه', 'نمی‌شود'],
    ['نمیشه', 'نمی‌شود'],
    ['می‌تونم', 'می‌توانم'],
    ['میتونم', 'می‌توانم'],
    ['خیلی', 'بسیار'],
    ['خیلی وقت', 'خیلی وقت'],
    ['الان', 'اکنون'],
    ['یه', 'یک'],
    ['اگه', 'اگر'],
    ['دیگه', 'دیگر'],
    ['واسه', 'برای'],
    ['ولی', 'اما'],
    ['ممنون', 'سپاسگزارم'],
    ['ممنون می‌شوم', 'سپاسگزار می‌شوم'],
    ['ممنون می‌شم', 'سپاسگزار می‌شوم'],
    ['ممنون میشم', 'سپاسگزار می‌شوم'],
    ['ممنون می‌شویم', 'سپاسگزار می‌شویم'],
    ['ممنونم', 'سپاسگزارم'],
    ['مرسی', 'سپاسگزارم'],
    ['بگید', 'بفرمایید'],
    ['بگین', 'بفرمایید'],
  ]),
  friendly: new Map([
    ...simpler,
    ['بسیار', 'خیلی'],
    ['اکنون', 'الان'],
    ['اما', 'ولی'],
    ['زیرا', 'چون'],
    ['سپاسگزارم', 'ممنونم'],
    ['لطفاً بفرمایید', 'لطفاً بگویید'],
    ['را بفرمایید', 'را بگویید'],
  ]),
  simple: new Map(simpler),
}

const fillers = /(?<!\p{L})(واقعاً|در واقع|به نوعی|راستش|همان‌طور که می‌دانید،?|البته) /gu

/** With a full stop where nothing else ends it. */
export const asSentence = (text: string): string => (/[.!؟?]$/.test(text) ? text : `${text}.`)

export const sentencesOf = (text: string): string[] =>
  text
    .split(/(?<=[.!؟])\s+|\n+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)

/** The same text in another tone, its mistakes mended. */
export function inTone(text: string, tone: Tone): string {
  const wording = wordings[tone]
  const phrases = [...wording.keys()].filter((words) => words.includes(' '))
  const pieces = new RegExp(`(?<![\\p{L}‌])(?:${phrases.join('|')})(?![\\p{L}‌])|[\\p{L}\\p{M}‌]+`, 'gu')
  return correctPersian(text).output.replace(pieces, (piece) => wording.get(piece) ?? piece)
}

/** Says the same in fewer words: without fillers, asides and the last of several reasons. */
export function shortened(text: string): string {
  const sentences = sentencesOf(text.replace(fillers, '').replace(/\s*\([^)]*\)/g, ''))
  return sentences.slice(0, Math.max(1, Math.ceil(sentences.length * 0.6))).join(' ')
}

export const asList = (text: string): string =>
  sentencesOf(text)
    .map((sentence) => `• ${sentence}`)
    .join('\n')
