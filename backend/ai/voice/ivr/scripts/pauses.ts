import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isParticiple } from '#backend/ai/hub/words/predicates.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { needsVerb } from './spoken-order.ts'

/** A verb that nobody takes for another word, as «دارد» and not as «خرید». */
const isSurelyVerb = (word: string) =>
  word === 'باشد' ||
  ((isVerb(plainText(word)) || /..[اه]ست$/.test(word)) &&
    !isNoun(word) &&
    !isAdjective(word) &&
    !isParticiple(plainText(word)))

const joinsNext = /^(?:و|را|که|یا|تا|ولی|اما|چون|زیرا|اگر|وگرنه|بلکه|پس|مگر|است|شد\S*|بود\S*)$/
const isOrder = /^(?:(?:ن|ب)\S+(?<![تد])|کن|شو|باش|ده)ید$/
const hopes = /^(?:ب(?!ود|رد|ست|ر|اشد)\S+|کن\S+|شو\S+)(?<!ید)$/
const says = /گوی|گفت|دان|داشتند|فهم|پرس/
/** «لازم است زودتر بیایید» */
const wants = /(?:^|\s)(?:لازم|بهتر|قرار|ممکن|نیازی?|کافی|خوب|ضروری|الزامی|مهم|حیف|بد)$/
/** «برای نوبت گرفتند» is no sentence. */
const belongsTo = /(?:^|\s)(?:برای|بدون|از)(?: \S+)?$/
/** «باید», and «تا» where it is no "until ten". */
const governs = /(?<!\p{L})(?:باید|تا(?! (?:[\d۰-۹]|شب|ظهر|عصر|صبح|فردا|آخر|پایان|ساعت|\S*شنبه|جمعه)))(?!\p{L})/u

const depends = /(?<!\p{L})(?:اگر|وقتی|که)(?!\p{L})/u

/** Whether a clause surely ends with this verb. «کنسل کنید پولتان برنمی‌گردد» and «گم کردید …» mean "if you do". */
function endsClause(verb: string, next: string, before: string): boolean {
  if (says.test(verb) || needsVerb.test(verb) || hopes.test(next) || (/^دار/.test(verb) && /^می/.test(next)))
    return false
  // «زنگ بزنید اورژانس …»
  if (/^ ?(?:لطفاً? )?(?:تماس|زنگ)?$/.test(before)) return false
  if (governs.test(before) || wants.test(before) || (/ند$/.test(verb) && belongsTo.test(before))) return false
  if (depends.test(before) || /^ ?لطفاً/.test(before)) return !/خواهید$/.test(verb)
  return !/(?<!آ)ید$/.test(verb) || (isOrder.test(verb) && (/م$|^(?:است|هستند)$/.test(next) || isOrder.test(next)))
}

/** «می‌آییم درست می‌کنیم», «بخوانید پیامک کنید» */
const goesOn = (verb: string, next: string, word: string) =>
  /^(?:می\u200c(?:آی|رو)(?:م|یم|ید|ند)|بیایید|بروید)$/.test(verb) ||
  (!verb.startsWith('ن') && isOrder.test(verb) && isOrder.test(next) && !/^(?:بعد|سپس|لطفاً?|دوباره)$/.test(word))

/** «شام تمام شد فقط ساندویچ داریم»: between two sentences is a pause. */
export const withPauses = (text: string): string =>
  text.replace(/[^،؛.!؟:\n]+/g, (part) => {
    const words = part.split(' ')
    return words
      .map((word, index) => {
        const next = words.slice(index + 1).find(isSurelyVerb)
        if (!next || !isSurelyVerb(word) || joinsNext.test(words[index + 1]!)) return word
        const before = words.slice(0, index).join(' ')
        if (!endsClause(word, next, before)) return word
        return `${word}${!depends.test(before) && goesOn(word, next, words[index + 1]!) ? ' و' : '،'}`
      })
      .join(' ')
  })
