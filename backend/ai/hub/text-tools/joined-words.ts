import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isCommon, isUsual, withoutEnding } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isVerb } from '../words/verbs.ts'
import { writtenWord } from './spoken-endings.ts'
import { spokenWords } from './spoken-words.ts'
import { isWordForm, weightAsForm } from './word-forms.ts'

/** «جانداران» */
const isWord = (word: string) =>
  isWritten(word) ||
  isWritten(word.replace(/ان$/, '')) ||
  isVerb(word) ||
  givenNames.has(word) ||
  everydayRank(word) !== undefined

const isThing = (word: string) => isNoun(word) || isAdjective(word) || (everydayRank(word) ?? Infinity) < 1500

/** «خونگیری» is no «خو نگیری». */
const isWork = (word: string) => {
  const [, thing] = /^(.{2,})(?:گیری|سازی|کاری|دوزی|پزی|شویی|زنی|کشی|نویسی|بندی|فروشی|خوانی|رسانی)$/u.exec(word) ?? []
  return thing !== undefined && isNoun(thing)
}

/** Two words without a space between them: «غذاخوردم», «کتابرا», «پرکنید». */
export function apart(word: string): string | undefined {
  // «پرکنید»
  const [, done = '', does] = /^(.{2,}?)(ن?ک(?:رد|ن(?=.))(?:م|ه|یم|ید|ین|ند)?)$/.exec(word) ?? []
  if (isThing(done) && !isWord(word)) return `${done} ${does}`
  if (
    // «برمیگشتم»
    /^(?:بر|در|باز)?ن?می/.test(word) ||
    word.length < 5 ||
    isWord(word) ||
    isWord(word.replace(/ه$/, '')) ||
    isWork(word) ||
    writtenWord(word) !== word ||
    isWordForm(word)
  )
    return undefined
  for (let at = 2; at < word.length - 1; at++) {
    const [thing, verb] = [word.slice(0, at), word.slice(at)]
    const isDone =
      /^(?:رفته|کرده|نکرده|گرفته|نگرفته|آمده|اومده|مونده|مانده|زده|داده|را|بود|شد|شده|کن|نکن|ن?(?:کن|کرد|داد|شد)(?:م|(?<!کن)ی|د|ه|یم|ید|ین|ند|ن))$/.test(
        verb,
      ) ||
      // «پستاندارند» is one word.
      (!isWordForm(word) &&
        verb.length > 3 &&
        !/^ن?می/.test(verb) &&
        isVerb(verb) &&
        !isNoun(verb) &&
        !verb.startsWith('باش'))
    // «مصافرا» is about «مسافر».
    if (isDone && isThing(thing) && (verb !== 'را' || everydayRank(thing) !== undefined)) return `${thing} ${verb}`
  }
  return undefined
}

/** The less, the more people say a word, with its ending or without. */
function weightOf(word: string): number {
  const written = writtenWord(word)
  const [stem, ending] = withoutEnding(written.replace(/ را$/, ''))
  const rank = everydayRank(written) ?? everydayRank(stem) ?? (isCommon(stem) ? 8000 : Infinity)
  return Math.log(rank + 100) + (ending ? 2 : 1)
}

/** «وداروهاشو», «باعرض پوزش», «در راببندید», «کلیدرا»: a small word and another, where that is likelier than any one word. */
export function withoutSmallWord(word: string): string | undefined {
  if (/^و(?:به|از|در|یه|یک|این|اون|من|ما|همه|هر)$/.test(word)) return `و ${word.slice(1)}`
  const [, small = '', rest = ''] = /^(?!وای|دراوم|دریاب)(و|با|از|در|را)(\p{L}[\p{L}‌]{2,})$/u.exec(word) ?? []
  const [, thing = '', object = ''] = /^(.{3,})(ر[او])$/.exec(word) ?? []
  const isKnown =
    isWord(word) ||
    isUsual(word) ||
    spokenWords.has(word) ||
    // «درامدم»
    isWord(word.replace(/^(در|بر|)ا/, '$1آ')) ||
    (small !== 'و' && !object && writtenWord(word) !== word)
  if (isKnown) return undefined
  const isLikely = (part: string) => weightOf(part) < Math.min(small === 'و' ? 10.5 : 9.5, weightAsForm(word))
  // «گازرا», «ماشینارو», but «خریدارا»
  const isThing = everydayRank(thing) !== undefined || (/ها$/.test(writtenWord(thing)) && !isWord(word.slice(0, -1)))
  if (object && isThing && isLikely(thing)) return `${thing} ${object}`
  if (!rest || isWord(word.replace(/[اهیومش]$/, ''))) return undefined
  const fits = isVerb(rest) ? /^(?:و|را)$/.test(small) : small !== 'را' && isLikely(rest)
  return fits ? `${small} ${rest}` : undefined
}
