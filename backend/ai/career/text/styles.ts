import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { reworded, type Wording } from '#backend/ai/hub/text-tools/reworded.ts'
import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { languageOf } from '../career-facts.ts'
import { inWriting, withNamesKept, yearsUntilNow } from './in-writing.ts'
import { hasSpoken, isLeftSpoken, isSaidSo, saysOther } from './says-the-same.ts'
import { verbsOf, withVerbLast } from './verb-last.ts'
import { isDeed, withWrittenObject } from './wording.ts'

/** The same lines in other words. */
export type Style = (lines: string[]) => string[]

/** Many words for what one says as well. */
const wordy: [RegExp, string][] = [
  [
    /(?<!\p{L}|(?:نشر|انتشارات) )(?:واقعاً|واقعا|در واقع|به نوعی|راستش|البته|به خوبی|به طور کلی|به‌طور کلی|همواره|همیشه|(?:خیلی|بسیار)(?! (?:وقت|زود|دیر|دور|مانده))|کاملاً|کاملا|به میزان|به تعداد|علاوه بر این،) /gu,
    '',
  ],
  [/(?<!\p{L})(?:به منظور|به‌منظور|در راستای|در جهت|(?<!(?:یک|این|آن|هر|همه) )جهت) /gu, 'برای '],
  [/(?<!\p{L})(?:با استفاده از|به وسیلهٔ|به وسیله) /gu, 'با '],
  [/(?<!\p{L})(?:(?:در طول|در طی|طی|به) )مدت (?=\S+ (?:سال|ماه) )/gu, ''],
  [/(?<!\p{L})(?:در طول|در طی|طی) /gu, 'در '],
  [/(?<!\p{L})و همچنین /gu, 'و '],
  [/ (?:بر|به) عهده(?:‌ی|ٔ)? (?:من|این‌جانب) (?:بوده است|بوده|بود|است)(?=[.،]|$)/gu, ''],
  [/(?<!\p{L})به صورت (?=(?:روزانه|هفتگی|ماهانه|منظم|مستمر|مداوم) )/gu, ''],
  [/(?<!\p{L})می‌باش(?=م)/gu, 'هست'],
  [/(?<!\p{L})می‌باشد(?!\p{L})/gu, 'است'],
  [/(?<!\p{L})مورد (\S+) قرار (?:داد|می‌داد)(?=م)/gu, '$1 می‌کرد'],
  // The verb says who.
  [/(?<=^|[.!؟] )من (?=(?!(?:و|هم) )\p{L})/gu, ''],
  [/\b(?:in order to|so as to) /gi, 'to '],
  [/\b(?:really|successfully|very|basically) /gi, ''],
]

/** Each sentence as it is where another wording would say something else. */
const lineByLine =
  (change: (sentence: string) => string): Style =>
  (lines) =>
    lines.map((line) =>
      line
        .split(/([.!؟]?\s*$|[.!؟]\s+)/)
        .map((sentence) => {
          const other = /\p{L}/u.test(sentence) ? change(sentence) : sentence
          return whatIsWrong('same', sentence, other).length === 0 ? other : sentence
        })
        .join(''),
    )

/** Stands, unseen, behind a sentence that had to stay as one speaks. */
const leftAsSaid = '\u2063'

/** In written words, unless one was taken for another. */
const inOtherWords = (change: (sentence: string) => string): Style =>
  lineByLine((said) => {
    const other = change(said)
    if (!saysOther(said, other)) return other
    return lettersOf(inWrittenPersian(said)) === lettersOf(said) ? said : said + leftAsSaid
  })

/** The same in fewer words: no line and no fact goes. */
const concise = lineByLine((line) => wordy.reduce((text, [pattern, word]) => text.replace(pattern, word), line))

/** «وقت می‌دادم به بیمارها»: whom, where and what for stand before the verb. */
function withVerbBehind(clause: string): string {
  const words = clause.split(' ')
  const at = verbsOf(words).indexOf(true)
  const added = words.slice(at + 1)
  const isOfVerb = /^(?:برای|به|در|سر|روی|دم|جلوی|از|با)$/.test(added[0] ?? '') && added.length < 6
  if (at < 0 || !isOfVerb || verbsOf(added).includes(true)) return clause
  const behindObject = words.lastIndexOf('را', at) + 1
  const place = behindObject || (isDeed(words[at - 1] ?? '') ? at - 1 : 0)
  return place === 0 && at > 1 ? clause : [...words.slice(0, place), ...added, ...words.slice(place, at + 1)].join(' ')
}

/** How people speak of themselves and their work, and others hardly do. */
const ofOneself: Wording[] = [
  // «عاشق بچه‌هام», «عاشق کارمم»
  [/(?<=(?:عاشق|شیفته|دیوانه) (?:[\p{L}‌]{2,12}ها(?=ی?م)|(?:کار|شغل)م(?=م)))ی?م(?=[،.؛]| و |$)/gu, ' هستم'],
  // «بدنم قویه»
  [
    /(?<=[\p{L}‌]{2,}م )([\p{L}‌]{2,})ه(?=[،.؛!]|$| (?:و|ولی) )/gu,
    (word, quality = '') =>
      isSaidSo(word) || (isAdjective(quality) && !isNoun(word) && !isAdjective(word)) ? `${quality} است` : word,
  ],
  [/(?<![\p{L}‌])صدام(?![\p{L}‌])/gu, 'صدایم'],
  // «شش سال رو کشتی بودم»
  [/(?<=سال|ماه) رو (?=[^،.؛]+ (?:بودم|کار کرد))/g, ' روی '],
  // «چیزی گم نشده تا حالا»
  [
    /(?<=^|[،.؛] | و )((?:(?! و )[^،.؛])+ ن(?:شد|داشت|کرد|داد|بود|زد|گرفت)[\p{L}‌]*) تا (?:حالا|الان)(?=[،.؛]|$)/gu,
    'تاکنون $1',
  ],
]

/** «همراها», but «دریا» */
const withWrittenMany = (text: string) =>
  text.replace(/(?<![\p{L}‌])[\p{L}‌]{4,}ا(?=[\s،.؛]|$)/gu, (word) =>
    !isWritten(word) &&
    !isNoun(word) &&
    !isName(word) &&
    (isNoun(word.slice(0, -1)) || /^(?:بیمار|دایرکت|برند|کامنت)ا$/.test(word))
      ? `${word.slice(0, -1)}‌ها`
      : word,
  )

export const asWritten = (line: string) =>
  withNamesKept(
    withWrittenObject(
      withVerbLast(
        inWriting(withWrittenMany(reworded(withWrittenObject(line), ofOneself)))
          .replace(yearsUntilNow, '$1 سال است که ')
          .replaceAll('تا اکنون', 'تاکنون'),
      )
        .split(/( و |[،؛.!؟]\s*)/)
        .map(withVerbBehind)
        .join(''),
    ),
  )

/** A text in which something stayed as people say it is none of the kind that was asked for. */
const wholly =
  (change: Style): Style =>
  (lines) => {
    const others = change(lines)
    return others.some((line) => line.includes(leftAsSaid) || hasSpoken(line) || isLeftSpoken(line)) ? lines : others
  }

const lettersOf = (text: string) => text.replace(/[\s‌]/g, '')

/** Nothing but mistakes was mended: that is another wish, and shows each. */
const isSpelledOnly = (text: string, other: string) =>
  lettersOf(other) !== lettersOf(text) && lettersOf(other) === lettersOf(correctPersian(text).output)

const formal = wholly(
  inOtherWords((line) => {
    if (languageOf(line) !== 'fa') return line
    const other = inWrittenPersian(withNamesKept(inTone(asWritten(line), 'formal')))
    return isSpelledOnly(line, other) ? line : other
  }),
)

const inWrittenWords = inOtherWords((line) => inWrittenPersian(asWritten(line)))

/** Stands there as one speaks: «تلفنا رو جواب میدم». */
export const isSpoken = (text: string): boolean => {
  if (languageOf(text) === 'en' || text.trim() === '') return false
  const [other = ''] = inWrittenWords([text])
  return hasSpoken(text) || (lettersOf(other) !== lettersOf(text) && !isSpelledOnly(text, other))
}

const simple = wholly(
  inOtherWords((line) => (languageOf(line) === 'fa' ? inTone(inWrittenPersian(asWritten(line)), 'simple') : line)),
)

export const styles: Record<string, Style> & Record<'professional' | 'concise' | 'simple', Style> = {
  professional: formal,
  concise,
  simple,
}
