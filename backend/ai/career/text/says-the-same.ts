import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { isName, spokenWords } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isUsual } from '#backend/ai/hub/words/everyday-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { beginsWithRole } from './position-names.ts'
import { endsWithVerbs } from './verb-last.ts'

/** «… را خود هستم آموزش دادم»: where a sentence has got a verb in its midst, its words were taken for others. */
const brokenOff =
  / (?:هستم|هستیم) (?!(?:و|یا|ولی|اما|که|چون|زیرا|تا|با|در|از|به|برای) )[\p{L}\d۰-۹]|سال است که .* سال است که |م یا \S+$| روی کار (?:می‌)?ک| رو (?:در|به|از|با) |(?:^| )در [^،]+ رفتم| هم(?= و |[،.]|$)|هم‌\p{L}+ هم | را (?:(?! و | که )[^،.])* می‌(?:آید|شود)(?=[،.]|$)|هایت(?!\p{L})| سال است که (?:(?! و )[^،.])* (?:کرد|بود|داشت|رفت|زد)م(?!\p{L})/u

/** «شاگردام … آوردن» tells of others, «غذا دادن» doesn't. */
const speaksOfMany = (text: string) =>
  /(?<!\p{L})(?:همه|مردم|نفر)(?!\p{L})/u.test(text) ||
  (text.match(/[\p{L}‌]+/gu) ?? []).some((word) => {
    const [, one = ''] = /^(.+?)‌?(?:ها|ا|ان)(?:ی|یم|م|ش)?$/u.exec(word) ?? []
    return /ها(?:ی|یم|م|ش)?$/.test(word) || (isNoun(one) && !isNoun(word) && one.length > 2)
  })

/** «ابزار زدن» and «سفارش گرفتن از مشتری» say nothing of others. */
const hasNewThey = (said: string, other: string) =>
  [...other.matchAll(/([\p{L}‌]+[دت]ن)د(?![\p{L}‌])( (?!و |که |ولی )\p{L})?/gu)].some(
    ([, word = '', goesOn]) =>
      said.includes(word) &&
      !said.includes(`${word}د`) &&
      (goesOn !== undefined || !speaksOfMany(said.slice(0, said.indexOf(word)))),
  )

/** «موشن» are no mice, «خبره» is no news: what is a word by itself stays one. */
const losesWord = (said: string, other: string) => {
  const bare = (text: string) => plainText(text).replace(/‌/g, '')
  return (said.match(/[\p{L}\p{M}‌]{3,}/gu) ?? []).some(
    (word) => (isNoun(word) || isAdjective(word)) && !isSaidSo(word) && !bare(other).includes(bare(word)),
  )
}
/** «نون», but «کنه» and «بتونه» are things as well. */
export const isSaidSo = (word: string) =>
  /^(?:سال|ماه|روز|هفته|نیم|کار|زیاد|من|قوی|عالی|متوسط|دائمی|مرتب)ه$|^(?:صدام|عموم|وقت|بشه|نشه|برم|یکم)$/.test(word) ||
  (spokenWords.has(word) && !/^(?:شمارش|کنه|خبره|بتونه|پیکو)$/.test(word))
/** «گچ بروی» for «گچ بری»: a resume says nothing to its reader. */
const asksReader = (said: string, other: string) =>
  (other.match(/[\p{L}\p{M}‌]+/gu) ?? []).some(
    (word) =>
      /[^اه‌]ی$|[^آاو]ید$/.test(word) && isVerb(word) && !isNoun(word) && !isAdjective(word) && !said.includes(word),
  )
/** «از ۹۴ تا شهریور ۹۷», «۲ ۳ تا پروژه» */
const until =
  /[\d۰-۹] [\d۰-۹]+ تا |[\d۰-۹] تا (?=(?:فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند|ده|صد|هزار)(?!\p{L}))/u

export const isReordered = (said: string, other: string): boolean => {
  const [before, after] = [said, other].map((text) =>
    (text.match(/[\p{L}\p{M}‌]{4,}/gu) ?? []).map((word) => word.replace(/‌/g, '').slice(0, 3)),
  ) as [string[], string[]]
  const isOnce = (word: string, words: string[]) => words.indexOf(word) === words.lastIndexOf(word)
  const shared = (words: string[], others: string[]) =>
    words.filter((word) => others.includes(word) && isOnce(word, words) && isOnce(word, others)).join(' ')
  return shared(before, after) !== shared(after, before)
}

/** «الان می‌خوام تو یه شرکت حمل و نقل استخدام بشم»: what «و» joins isn't known well enough to move anything there. */
const isMoved = (said: string, other: string) => / و |،|سلام/.test(said) && isReordered(said, other)

/** «فرید‌ها» for «فریدا»: whatever is written anew is a word that people know. */
const hasOddWord = (said: string, other: string) => {
  const own = said.replace(/[\s‌]/g, '')
  const isKnown = (word: string) => isWritten(word) || isVerb(word) || isUsual(word)
  return (other.match(/[\p{Script=Arabic}‌]{3,}/gu) ?? []).some(
    (word) => !own.includes(word.replace(/‌/g, '')) && !isKnown(word) && !word.split('‌').every(isKnown),
  )
}

/** Whether a sentence in written words doesn't say any more what was said: then it isn't paid for. */
export const saysOther = (said: string, other: string): boolean =>
  (brokenOff.test(other) && !brokenOff.test(said)) ||
  (until.test(said) && !until.test(other)) ||
  // «سه روزه تحویل میدم»
  (/(?:روز|ساعت) است که /.test(other) && !said.includes(' است که ')) ||
  [hasNewThey, losesWord, asksReader, isMoved, hasOddWord].some((isWrong) => isWrong(said, other))

/** «کامنتا را», «خودمونن», «مسافرتیم», «دستمه», «همینجام» */
const hasSpokenEnding = (line: string) =>
  (
    line.match(
      /(?<![\p{L}‌])\p{L}{3,}(?:ا(?= را )|[متش]ونن?(?![\p{L}‌])|(?<![اوآ])یم(?![\p{L}‌])|[متش]ه(?=[،.]|$| و )|ام(?![\p{L}‌]))/gu,
    ) ?? []
  ).some((word) => (word.endsWith('یم') || !isWritten(word)) && !isNoun(word) && !isName(word) && !isVerb(word))

/** «سیم‌کش ساختمانم» has no verb, «پذیرشم انجام می‌دهم» means «هم»: written, both would speak of what is mine. */
const hasStrayEnding = (line: string) => {
  const isThing = (word: string) => isNoun(word) || (word.endsWith('ان') && isWritten(word))
  const isMine = (word = '') =>
    /[^‌]م$/.test(word) &&
    word !== 'خودم' &&
    !isVerb(word) &&
    !isNoun(word) &&
    isThing(word.replace(/ی?م$/, '')) &&
    !isAdjective(word.slice(0, -1))
  const isLeft = (clause: string) => {
    const last = clause.split(' ').at(-1)!
    // «راهنمای تورم»
    const isTrade = beginsWithRole(clause) && /م$/.test(last) && isNoun(last.slice(0, -1)) && !isVerb(last)
    return (
      clause !== last &&
      !/(?:این|دنبال|آماده|عاشق) کارم$|در (?:ارتباط|تماس)م$/.test(clause) &&
      (isMine(last) || isTrade)
    )
  }
  return (
    line.split(/\s*[،؛.!؟]\s*| (?:و|چون|که|ولی) /).some(isLeft) ||
    [...line.matchAll(/([\p{L}‌]+) (?:انجام|می‌توانم|بلدم|دارم|مشکلی)(?!\p{L})/gu)].some(([, word]) => isMine(word))
  )
}

/** «روندم», «میکنم»: a sentence that was left as it stood */
export const isLeftSpoken = (line: string) =>
  hasSpokenEnding(line) ||
  hasStrayEnding(line) ||
  // «۳ ساله دورکارم»
  /(?:^|[،.] | و )\S+ ساله (?!هستم|و )\p{L}/u.test(line) ||
  /(?:^| )ما .*[^ی]م$/.test(line) ||
  (line.match(/[\p{L}\p{M}‌]+/gu) ?? []).some(
    (word) =>
      /(?<!پی|خدا)وند(?:م|یم)$|^وای(?:می|س)/.test(word) || (/^ن?می[^‌]/.test(word) && isVerb(word) && !isNoun(word)),
  )
/** «بیمه عمر و بدنه»: a thing, and nobody's body. */
export const hasSpoken = (line: string) =>
  spokenWordsIn(line).some((word) => !isNoun(word) && !isAdjective(word)) ||
  / رو (?!به )/.test(line) ||
  !endsWithVerbs(line)
