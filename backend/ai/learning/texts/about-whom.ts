import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { announcedSubject } from '#backend/ai/presentations/text/courtesies.ts'
import { subjectIn } from '#backend/ai/presentations/text/prose.ts'
import { isToUs, type Passage } from './lines.ts'
import { canName, leadOf } from './phrases.ts'

/** «مهندس ساعدی گفت نگهداری دستگاه اینجوریه» */
const toldBy = /^(?:\S+ ){1,3}(?:گفت|گفته|گفتن|می‌گه|می‌گوید) (?:که )?/
/** Nouns that many texts repeat, whatever they are about. */
const everywhere =
  /^(?:سال|روز|ماه|هفته|ساعت|دقیقه|نفر|متر|درجه|درصد|مردم|انسان|بدن|کار|چیز|قسمت|بخش|نوع|شهر|کشور|جهان|بار|زمان|وقت|نام|حال|مواد|غذا|تومان|هزار|میلیون|نظر|صورت|باز|کم|زیاد|اول|بعد|قبل|بزرگ|بلند|بالا|پایین)$/

/** «انقلاب صنعتی در قرن هجدهم …» */
const isDated = /^(?:\S+ ){1,4}(?:در|از) (?:سال|قرن|سده) /

/** What a text is about, by how it begins and what comes back later; nothing where that isn't sure. */
export function subjectOfText(sentences: readonly Passage[]): string | undefined {
  const [first = '', ...others] = sentences.flatMap(({ text }) => (isToUs(text) || /[؟?]$/.test(text) ? [] : text))
  // «دیابت» also in «بیمار دیابتی»
  const comesBack = (words: string) =>
    others.some((other) => readWords(other).has(words) || (words.length > 4 && other.includes(` ${words}`)))
  const told = first.replace(toldBy, '')
  const [, aim] = /^برای (\S+ \S+(?: \S+)?) (?:اول|ابتدا|باید) /.exec(told) ?? []
  const announced = aim ?? announcedSubject(told) ?? /^(.{3,50}?) (?:این[ ‌]?جوریه|این[ ‌]?طوریه)$/.exec(told)?.[1]
  if (announced) return announced
  // «او» and «این شهر» speak of the one that was just named.
  const isMeant = /(?:^| )(?:او|وی|این|آن‌ها) /.test(others[0] ?? '')
  const named = [subjectIn(first), leadOf(first)].find(
    (name) =>
      name &&
      canName(name) &&
      (isMeant || isDated.test(first) || others.length === 0 || comesBack(name.split(' ').at(-1)!)),
  )
  if (named) return named
  const words = first.split(' ')
  const beginnings = [3, 2, 1].map((count) => words.slice(0, count).join(' ')).filter(comesBack)
  // «فشار خون» rather than «فشار», but «سلول» where «سلول گیاهی» is one of several.
  const most = countIn(others, beginnings.at(-1) ?? '')
  const begun = beginnings.find((words) => countIn(others, words) * 1.5 >= most)
  const isName = begun && !/های$| (?:از|به|در|با|بر|برای|تا|و|که|را|رو|هم)$/.test(begun)
  return isName && isNoun(begun.split(' ')[0]!) && !everywhere.test(begun) ? begun : undefined
}

const countIn = (sentences: readonly string[], words: string) =>
  sentences.filter((sentence) => readWords(sentence).has(words)).length

/** The thing of which most sentences speak, as the text writes it. */
export function mostNamed(passages: readonly Passage[]): string | undefined {
  const sentences = passages.map(({ text }) => text)
  const counts = new Map<string, number>()
  for (const sentence of sentences) {
    const nouns = new Set(readWords(sentence).list.flatMap(({ text, forms }) => [text, ...forms]))
    for (const noun of nouns) counts.set(noun, (counts.get(noun) ?? 0) + 1)
  }
  const [best] = [...counts]
    .filter(([noun]) => noun.length > 2 && isNoun(noun) && !everywhere.test(noun))
    .sort(([, a], [, b]) => b - a)
  if (!best || best[1] < 3 || best[1] * 2 <= sentences.length) return undefined
  const words = sentences
    .flatMap((sentence) => sentence.split(/[\s،.]+/))
    .filter((word) => readWords(word).has(best[0]))
  return words.sort((one, other) => one.length - other.length)[0]
}

/** «این حادثه» may mean «زلزله بم». */
const events = /^(?:زلزله|زمین‌لرزه|سیل|جنگ|نبرد|انقلاب|آتش‌سوزی|حادثه|فاجعه)/

/** «او در شیراز …» and «این کوه …» with the name of whom they mean, where the sentence before speaks of the same. */
export function withNames(sentences: readonly Passage[], subject: string | undefined): Passage[] {
  if (!subject) return [...sentences]
  let before = ''
  return sentences.map((sentence) => {
    const [, kind = ''] = /(?:^| )این (\S+) /.exec(sentence.text) ?? []
    const isEvent = events.test(subject) && /^(?:حادثه|رویداد|واقعه|اتفاق|فاجعه)$/.test(kind)
    const isItsKind = kind !== '' && (subject.startsWith(`${kind} `) || isEvent)
    const isSaidBefore =
      (before.startsWith(subject) || before.split(' ').slice(1).join(' ').startsWith(subject)) &&
      (kind === '' || readWords(before).has(kind))
    const text = isItsKind
      ? sentence.text.replace(`این ${kind}`, subject)
      : isSaidBefore
        ? sentence.text
            .replace(/^((?!(?:از|به|با|در|بر|برای|که|و) )\S+ )?(?:او|وی)(?= )/, `$1${subject}`)
            .replace(`این ${kind} `, kind ? `${subject} ` : '$&')
        : sentence.text
    before = text
    return text === sentence.text ? sentence : { ...sentence, text }
  })
}
